/*
 * Plays the wish tree activity mostly through the game's own buttons and checks what the player
 * then owns. The constructor finishes level 16 and starts a round, so each test begins with the
 * activity open. Tests click through panels or call the activity manager directly, and move the
 * clock with SkipTo to reach a new day or the end of the round. Coin checks compare with a balance
 * read shortly before the step under test, so the starting balance does not matter.
 */
using Brenvale.Game.Activities.WishTree;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Tests.Activities;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.WishTree;

/// <summary>The wish trees, from the first draw to the last scene.</summary>
public sealed class WishTreeTests : ActivityTest
{
    /// <summary>
    /// Paid for the first share of one tree's picture; sharing the same tree again adds nothing.
    /// </summary>
    private const int OneTreeCoins = 888;
    private const int AllTreesCoins = 2020;

    public WishTreeTests()
    {
        // The greeting test expects no offer at 15 and one at 16, so a lower number here would
        // shut the entrance the other tests click.
        Player.FinishLevelNum = 16;
        StartRound(ActivityOpenStateType.WishTree);
    }

    private static WishTreeActivityManager Trees => WishTreeActivityManager.Instance;

    private static int Coins => Player.GetGoods(GoodsType.Coin);

    [Fact]
    public void ATreeIsDrawnBuiltAndSharedForCoinsOnce()
    {
        Click("WishTreeEnter");
        var shake = Panel<WishTreeActivityPanel>(GameState.WishTreeActivityPanel).Shake;
        Game.Hand.Click("PrizeButton");
        Assert.True(shake.IsPlaying);
        Settle(2);
        var coins = Coins;
        // Three is put on this counter so that the check after the claim can show that building a
        // tree leaves it as it was.
        Player.AddAdRewardCoinCount(3);
        Click("StartButton");
        new LevelHand(Game.App, Game.Hand).FinishLevel();
        Settle(2);
        var result = Panel<WishTreeResultPanel>(GameState.WishTreeResultPanel);
        // Raised with false, the callback stands for a picture that was not shared: the coin sign
        // stays and the balance does not move.
        LiveActioncameraController.OnShareClickOkCallBack.Raise(false, GameState.WishTreeResultPanel);
        Settle();
        Assert.Equal((true, coins), (result.GoldCoin.ActiveSelf, Coins));
        Share("ShareButton");
        Assert.False(result.GoldCoin.ActiveSelf);
        Share("ShareButton");
        Assert.Equal(coins + OneTreeCoins, Coins);

        // Read before the claim, so that the level's own payment can be told apart from the 888
        // coins for sharing.
        var reward = PuzzleManager.Instance.Reward.Coins;
        Click("ClaimBtn");
        Settle(3);
        Assert.Equal(coins + OneTreeCoins + reward, Coins);
        Assert.Equal(3, Player.ShowAdRewardCoinCount);
        Assert.True(Ui.IsOpenPanel(GameState.WishTreeActivityPanel));
        Assert.False(Game.Hand.Sight.CanTouch("PrizeButton"));

        Game.Restart();
        Settle();
        Assert.Single(Trees.Trees, tree => tree is { IsUnlocked: true, IsFinish: true });
        Assert.Equal(0, Trees.GetPrizeCount());
    }

    [Fact]
    public void TheGardenGreetsOnceAndOnlyWhoHasItsEntrance()
    {
        // A greeting already counted for this account would hold back the one expected at level
        // 16, so the stored count goes first.
        new StoredInt("wishTreePopupAtMainShowCountKey", KeyStore.Account).Remove();
        Player.FinishLevelNum = 15;
        Assert.False(Greets());
        Player.FinishLevelNum = 16;
        Assert.True(Greets());
        // Closed before asking again, so that the refusal comes from the count and not from a
        // panel that is still open.
        Ui.HideUI(GameState.WishTreeActivityPanel);
        Assert.False(Greets());

        static bool Greets() =>
            PopupWindowManager.Instance.Offers[GameState.WishTreeActivityPanel].TryShow();
    }

    [Fact]
    public void TheOpenGardenOffersTheDrawOfANewDay()
    {
        Trees.Draw();
        Click("WishTreeEnter");
        Settle();
        Assert.False(Game.Hand.Sight.CanTouch("PrizeButton"));

        // One minute past midnight is enough for a new draw, and the panel stays open throughout,
        // so it must notice the new day by itself.
        SkipTo(TimeManager.Now.Date.AddDays(1).AddMinutes(1));
        Assert.True(Game.Hand.Sight.CanTouch("PrizeButton"));
    }

    [Fact]
    public void WhoDrawsEveryDayHasAllTreesOnTheFourthDayAfterTheFirst()
    {
        // Five passes, days 0 to 4. The second draw of a day gives null, and the skip to one
        // o'clock puts the next pass on a new calendar day.
        for (var day = 0; day <= 4; day++)
        {
            Assert.NotNull(Trees.Draw());
            Assert.Null(Trees.Draw());
            SkipTo(TimeManager.Now.Date.AddDays(1).AddHours(1));
        }

        Assert.All(Trees.Trees, tree => Assert.True(tree.IsUnlocked));
    }

    [Fact]
    public void AfterTheEndATreeIsNoLongerBuilt()
    {
        var tree = Trees.Draw()!;
        // Twelve days lead past the end of the round, while the tree drawn before is still in
        // hand; starting it only brings up the dialog.
        SkipTo(TimeManager.Now.AddDays(12));
        WishTreeLevels.Start(tree);
        Settle();
        Assert.Contains(Texts.Get(TextId.ActivityEnded), DialogText);
    }

    [Fact]
    public void ALaterRoundGoesOnWhereTheLastOneEndedAndAlwaysFindsALockedTree()
    {
        Trees.Draw();
        SkipTo(TimeManager.Now.AddDays(12));
        Assert.Null(Trees.Draw());

        StartRound(ActivityOpenStateType.WishTree);
        Trees.Draw();
        // One tree is kept from the first round and one comes from the draw in the second, which
        // may not pick an unlocked tree.
        Assert.Equal(2, Trees.Trees.Count(tree => tree.IsUnlocked));
    }

    [Fact]
    public void AllTreesTogetherAreSharedForCoinsOnce()
    {
        new WishTreeDebugOptions().BuildWishTrees();
        Click("WishTreeEnter");
        Settle(3);
        var coins = Coins;
        Share("ShareThreeTreeButton");
        Share("ShareThreeTreeButton");
        Assert.Equal(coins + AllTreesCoins, Coins);

        Click("WishTreeItem0");
        // The debug build uses up no draw, so one prize is still counted, yet Draw gives null
        // because no locked tree is left.
        Assert.Equal((false, 1, null), (IsInLevel, Trees.GetPrizeCount(), Trees.Draw()));
    }

    [Fact]
    public void ALockedTreeIsNotBuiltAndAPictureThatIsKeptPaysNothing()
    {
        WishTreeLevels.Start(Trees.Trees[0]);
        Settle(2);
        Assert.False(IsInLevel);

        new WishTreeDebugOptions().BuildWishTrees();
        Click("WishTreeEnter");
        Settle(3);
        var coins = Coins;
        LiveActioncameraController.OnShareClickOkCallBack.Raise(false, GameState.WishTreeActivityPanel);
        Settle(2);
        Assert.Equal(coins, Coins);
    }

    /// <summary>
    /// Confirms the share and lets the game settle, so callers can compare coins right after it.
    /// </summary>
    private void Share(string button)
    {
        Click(button);
        Click("YesBtnObj");
        Settle(2);
    }
}
