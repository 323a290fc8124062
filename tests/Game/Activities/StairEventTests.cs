/*
 * Plays stair events through their boards: winning, giving up, running out of time, finishing the
 * last stair and buying what the boards offer. Most tests call the inherited Open, which starts
 * the event, enters through the city list and lands on the board with fresh keys, and then click
 * on or drive the StairActivity directly where playing a whole stair would take long. Key counts
 * are read after Open, since the board brings the keys. Settle follows actions whose effects need
 * time to arrive, and RunOutOfTime is shared by tests of lost levels.
 */
using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Kits;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Store;

namespace Brenvale.Game.Tests.Activities;

/// <summary>The boards of stair events and their levels.</summary>
public sealed class StairEventTests : StairEventTest
{
    [Theory]
    [InlineData(Dinosaurs)]
    [InlineData(Troy)]
    [InlineData(ChangAn)]
    [InlineData(Christmas)]
    public void ThePosterLeadsToTheBoardAndAWonStairLeadsUp(PuzzleLevelEnterType route)
    {
        var stairs = Open(route);
        // Read once before the loop, so each round is compared with the same count: the price is
        // gone while a level runs and back after the win. With 300 keys and a price of 100, that
        // is 200 in the level and 300 on the board, three times over.
        var keys = stairs.GetHadKeyCount();
        for (var built = 1; built <= 3; built++)
        {
            Click("Start");
            Assert.Equal(keys - stairs.GetConsumeTicketCount(), stairs.GetHadKeyCount());
            new LevelHand(Game.App).FinishLevel();
            Settle(8);
            Click("LeaveBtn");
            Settle(3);
            Assert.Equal((built, keys), (stairs.GetFinishedLevelsInStair(0), stairs.GetHadKeyCount()));
            // A stair has three levels here: after the first and second the button offers to
            // continue, after the third it offers the next stair.
            var caption = Texts.Get(built < 3 ? TextId.StairContinue : TextId.NextStair);
            Assert.Equal(caption, Game.App.World.FindComponent<StairStart>()!.Caption.Text);
        }

        // The fourth start has to lead into the stair with index 1 and take the price again.
        Click("Start");
        Settle(2);
        Assert.Equal((1, keys - stairs.GetConsumeTicketCount()), (stairs.GetCurrentBattleStairIndex(), stairs.GetHadKeyCount()));
    }

    [Fact]
    public void TheKitThatTheStairsBringLeadsBackToTheBoard()
    {
        Open(Christmas);
        Click("DetailsBtn");
        Assert.True(Ui.IsOpenPanel(GameState.KitInfoPanel));
        Click("closeBtn");
        Assert.True(Ui.IsOpenPanel(GameState.ActivityChallengePanel));
    }

    /// <summary>A model can have been built before, and its time counts for the stairs, too.</summary>
    [Fact]
    public void OnlyALevelThatWasFasterThanBeforeHasANewRecord()
    {
        // Zip pairs the two times with the first two levels and ignores the rest. Any quick win
        // beats 999 seconds and shows the record, while 0.1 seconds is faster than the level gets
        // finished here.
        const float Slow = 999, Fast = 0.1f;
        var levels = Open(Troy).StairDatas[0].Levels;
        foreach (var (level, best) in levels.Zip([Slow, Fast]))
        {
            // The best time is stored under the model's enum name, so it has to be written before
            // the level is won, when the victory panel compares the times.
            UserDataManager.Instance.SetFloat($"{(PuzzleName)level.Id}_currentLevelTimeKey", best);
            Click("Start");
            new LevelHand(Game.App).FinishLevel();
            Settle(8);
            Assert.Equal(best == Slow, Game.App.World.FindComponent<StairVictory>()!.Record.ActiveSelf);
            Click("LeaveBtn");
            Settle(3);
        }
    }

    [Theory]
    [InlineData(Dinosaurs, Kit.DinosaurEmpire)]
    [InlineData(Christmas, Kit.Christmass)]
    public void TheLastWinOpensTheKitAndFinishesItsModelsOnce(PuzzleLevelEnterType route, Kit kit)
    {
        var stairs = Open(route);
        // Taken after Open and before the first level is finished, so the later difference holds
        // only what finishing the event pays.
        var before = Player.GetGoods(GoodsType.Coin);
        for (var stair = 0; stair < stairs.StairDatas.Count; stair++)
        {
            // FinishCurrentStairBattleLevel is not told a stair, so the stair has to be made the
            // current one before its levels are finished.
            stairs.SetCurrentBattleStair(stair, -1);
            foreach (var level in stairs.GetStairAllLevelDatas(stair)) stairs.FinishCurrentStairBattleLevel((PuzzleName)level.Id);
        }

        Settle();
        // The index of the last stair is Count - 1; finishing that one is what ends the event and
        // opens the kit.
        stairs.FinishStair(stairs.StairDatas.Count - 1);
        Settle();
        Check();
        var coins = Player.GetGoods(GoodsType.Coin);
        // The reward is the sum of LevelCoins over the kit's models, each by its number of pieces,
        // so a model that is paid twice or left out breaks the equality.
        Assert.Equal(Player.LevelsOf(kit).Sum(level => LevelCoins.For(Player.GetLevelDataById(level)!.Value.PieceNum)), coins - before);
        // The state is loaded again here: models stay finished, the Christmas card still counts 1
        // and the coins stay equal, so nothing is given a second time.
        Game.Restart();
        Check();
        Assert.Equal(coins, Player.GetGoods(GoodsType.Coin));

        void Check()
        {
            Assert.All(Player.LevelsOf(kit), level => Assert.True(Player.GetIsUnlocked(level) && Player.GetFinishStatus(level)));
            Assert.Equal(route == Christmas ? 1 : 0, Player.GetGoods(GoodsType.PlayerCard_Christms));
        }
    }

    [Fact]
    public void AFinishedBoardWithoutATabLeadsToItsKit()
    {
        var stairs = Open(ChangAn);
        // The board is closed before the last stair is finished, so that it meets the finished
        // event when it is shown and not while it is open.
        UIManager.Instance.HideAllUI();
        stairs.FinishStair(stairs.StairDatas.Count - 1);
        UIManager.Instance.ShowUI(GameState.FlourishChangAnChallengePanel);
        Settle(1);
        Click("YesBtnObj");
        Assert.True(UIManager.Instance.IsOpenPanel(GameState.KitInfoPanel));

        // So does the event's icon from now on, and the kit leads back to the city list.
        stairs.RecordParticipation();
        ClickIcon(ChangAn);
        // The panel's name is part of the path, which ties the click to the kit's own close
        // button.
        Click("KitInfoPanel/closeBtn");
        Assert.Equal(GameState.MainUI, UIManager.Instance.CurrentScreen);
    }

    [Theory]
    [InlineData(Dinosaurs)]
    [InlineData(Christmas)]
    public void WhoGivesUpLosesTheStairAndTheKeys(PuzzleLevelEnterType route)
    {
        var stairs = Open(route);
        var keys = stairs.GetHadKeyCount();
        // One level is finished in advance, so the count of 0 at the end shows that progress was
        // lost, not that there never was any.
        stairs.SetCurrentBattleStair(0, -1);
        stairs.FinishCurrentStairBattleLevel((PuzzleName)stairs.GetStairAllLevelDatas(0)[0].Id);
        // Progress of a climb tower is stored beside that of the stair; giving up the stair must
        // not clear it.
        Player.SetClimbTowerPuzzleProgress(PuzzleName.Windmill, "{}");
        Click("Start");
        Settle(10);
        Click("CloseBattleBtn");
        Click("LeaveStairBtn");
        Settle(6);
        // Unlike a win, giving up does not bring the price back: 300 keys with a price of 100 stay
        // at 200.
        Assert.Equal((0, keys - stairs.GetConsumeTicketCount()), (stairs.GetFinishedLevelsInStair(0), stairs.GetHadKeyCount()));
        Assert.True(Player.IsClimbTowerHaveProgress(PuzzleName.Windmill), "A climb tower has lost its interrupted level.");
        Click("Start");
    }

    [Theory]
    [InlineData(Dinosaurs, GameState.FastFuriousBuyPropsPanel)]
    [InlineData(Troy, GameState.TroyBuyPropsPanel)]
    [InlineData(ChangAn, GameState.FlourishChangAnBuyPropsAndTipsPanel)]
    public void TheClockStandsStillWhileALevelSellsTips(PuzzleLevelEnterType route, GameState shop)
    {
        var stairs = Open(route);
        // The tip button opens the shop only when there is no other source, so the owned tips are
        // spent here and the tips for videos are used up to their limit below.
        Player.CostGoods(GoodsType.Tip, Player.GetGoods(GoodsType.Tip));
        Click("Start");
        Settle(10);
        stairs.AddWatchVideoTipsCount(stairs.GetMaxWatchVideoTipsCount());
        Click("tipBtn");
        Assert.True(UIManager.Instance.IsOpenPanel(shop));

        var clock = Game.App.World.FindComponent<LevelClock>()!;
        // The same reading serves both checks: after 5 seconds with the shop open it must be
        // unchanged, and after 2 seconds with the shop closed it must have gone down.
        var left = clock.CurrentTime;
        Settle(5);
        Assert.Equal(left, clock.CurrentTime);
        UIManager.Instance.HideUI(shop);
        Settle(2);
        Assert.True(clock.CurrentTime < left);
    }

    [Fact]
    public void AtChristmasDiamondsBuyTenPropsOfWhichOneIsUsed()
    {
        var stairs = Open(Christmas);
        Player.CostGoods(GoodsType.Delay, Player.GetGoods(GoodsType.Delay));
        // One diamond less than the pack costs, so the first click on the pack opens the shop
        // instead of buying.
        SetDiamonds(99);
        Click("Start");
        RunOutOfTime(stairs, GameState.ChristmasResultFailurePanel);
        Click("PackBtn");
        Assert.True(UIManager.Instance.IsOpenPanel(GameState.BuyTimePropsPanel));
        UIManager.Instance.HideUI(GameState.BuyTimePropsPanel);

        // Now 99 + 101 = 200 diamonds. The pack takes 100 and brings ten props, one of which is
        // used at once to go on with the level, which leaves 9 props and 100 diamonds.
        Player.AddGoods(GoodsType.Diamond, 101);
        Settle();
        Click("PackBtn");
        Settle(1);
        Assert.Equal((9, 100), (Player.GetGoods(GoodsType.Delay), Player.GetGoods(GoodsType.Diamond)));
        Assert.False(UIManager.Instance.IsOpenPanel(GameState.ChristmasResultFailurePanel));
    }

    [Fact]
    public void WhoBuysTheMonthCardFromTheBoardIsToldOnceOfTheLongerTime()
    {
        Open(Dinosaurs);
        Click("VipBtn");
        Click("VipTipsInfo/YesBtn", "MorePrivilegesBtn", "BuyBtn", "YesBtnObj", "PaymentSheet/ConfirmBtn", "YesBtnObj");
        Assert.Contains(Texts.Get(TextId.VipTimePerk), DialogText);
        Click("YesBtnObj");
        // A second notice of success arrives for the same purchase, and it must not open the
        // dialog again.
        SubscriptionDataManager.Instance.BuySuccess("""{"expires":"4000000000000"}""");
        Settle();
        Assert.False(UIManager.Instance.IsOpenPanel(GameState.CommonDialog));
    }

    [Fact]
    public void AFinishedChristmasSellsNoMoreTickets()
    {
        var stairs = Open(Christmas);
        stairs.FinishStair(stairs.StairDatas.Count - 1);
        // The button is searched from the parent of the key text's owner, so it is the one beside
        // the key counter.
        Game.Hand.Click(Game.App.World.FindComponent<StairTopInfo>()!.KeyText.Owner.Parent!.FindDeep("AddBtn")!);
        Settle();
        Assert.Contains(Texts.Get(TextId.StairEventFinished), DialogText);
    }

    /// <param name="fullAccess">1 for whoever has bought the package with full access.</param>
    /// <param name="noAds">1 for whoever has paid to see no ads.</param>
    /// <param name="props">How many props the pack has that a lost level sells.</param>
    [Theory]
    [InlineData(0, 0, 10)]
    [InlineData(1, 0, 25)]
    [InlineData(0, 1, 25)]
    public void WhoHasPaidBeforeIsOfferedTheLargerPack(int fullAccess, int noAds, int props)
    {
        Player.SetBuyGiftPackageNum(fullAccess);
        Player.SetBuyRemoveAdNum(noAds);
        // Either payment alone is enough for the larger pack: 0 and 0 give 10 props, while a
        // single 1 in either place gives 25.
        Assert.Equal(props, new PropsPack(TimedActivities.Of(Troy)!, canBeLarge: true).Count);
    }

    /// <param name="channel">Where the game was sold.</param>
    /// <param name="fullAccess">1 for whoever has bought the package with full access.</param>
    /// <param name="isOffered">Whether the board of the dinosaurs has a button for their kit.</param>
    [Theory]
    [InlineData("hwglobal", 0, true)]
    [InlineData("cnArm", 0, false)]
    [InlineData("cnArm", 1, true)]
    public void OnlySomeStoresSellTheDinosaursToThoseWithoutFullAccess(string channel, int fullAccess, bool isOffered)
    {
        // Channel and purchase are set before Open, because the board decides on its button when
        // it is shown. Full access outweighs the channel: cnArm hides the button at 0 and shows it
        // at 1.
        KitSettings.Channel = channel;
        Player.SetBuyGiftPackageNum(fullAccess);
        Open(Dinosaurs);
        Assert.Equal(isOffered, Game.App.World.FindComponent<DinosaurOffers>()!.GiftBtn.ActiveSelf);
    }

    private void RunOutOfTime(StairActivity stairs, GameState failure)
    {
        // The countdown is released first, or waiting would not use up the level's time. The wait
        // is the level's target time plus 60 seconds, so a target of 300 means 360, which leaves
        // room for the failure panel to appear.
        PuzzleManager.Instance.HoldCountdown(false);
        Settle(stairs.GetLevelTargetTime(PuzzleManager.Instance.CurrentLevel) + 60);
        Assert.True(UIManager.Instance.IsOpenPanel(failure));
    }
}
