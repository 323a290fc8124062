/*
 * Checks how the treasure hunt behaves when a prop or energy has run out, the round is over, or
 * the server refuses a request. The constructor gives a rich player a started round with the tab
 * already open, so tests go straight to the board or to a dialog. Server trouble is staged in two
 * ways: BadLine or ClickRefused makes requests fail, and Answer puts a prepared reply in place of
 * the real one. ShowResult builds on Answer to bring up the result panel with any score.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.TreasureHunt;
using Brenvale.Game.SecondWorld;
using Brenvale.Game.Tests.Records;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>The treasure hunt when something is used up, over or refused.</summary>
public sealed class TreasureHuntAnswerTests : ActivityTest
{
    /// <summary>
    /// The tab is opened here as well, so a test that calls Open again does so to make the hunt ask
    /// for its data anew.
    /// </summary>
    public TreasureHuntAnswerTests() : base(PlayerStage.Rich)
    {
        Unlock(FunctionIdType.TreasureHunt);
        StartRound(ActivityOpenStateType.TreasureHunt);
        Open(OverallActivityType.TreasureHunt);
    }

    private static TreasureHuntManager Hunt => TreasureHuntManager.Instance;

    private static TreasureHuntResultPanel Result => Panel<TreasureHuntResultPanel>(GameState.TreasureHuntResultPanel);

    [Fact]
    public void APropIsLaidDownByASecondTouchAndSoldWhereNoneIsLeft()
    {
        var page = Game.App.World.FindComponent<TreasureHuntPanel>()!;
        foreach (var (goods, button, name, help) in new[]
        {
            (GoodsType.Hammer, "HammerParentObj", TextId.HuntHammers, TextId.HuntHammerHelp),
            (GoodsType.Magic, "EyeParentObj", TextId.HuntEyes, TextId.HuntEyeHelp),
        })
        {
            // With one prop owned, the first touch takes it up and shows its help, and the second
            // lays it down without using it. With none owned, the same button offers to sell the
            // prop.
            Own(goods, 1);
            Click(button);
            Assert.Equal((true, Texts.Get(help)), (page.PropMode.ActiveSelf, page.PropsDesText.Text));
            Click(button);
            Assert.False(page.PropMode.ActiveSelf);

            Own(goods, 0);
            Click(button);
            var offer = Panel<TreasureHuntExchangeGoodsPanel>(GameState.TreasureHuntExchangeGoodsPanel);
            Assert.Equal((Texts.Get(TextId.HuntGetProp, Texts.Get(name)), Texts.Get(help)), (offer.Title.Text, offer.DescText.Text));
            // Closed before the next pass, so that the eye is tested on a free board and not under
            // the hammer's offer.
            Ui.HideUI(GameState.TreasureHuntExchangeGoodsPanel);
        }
    }

    [Fact]
    public void ARefusedDoorCanBeTriedAgain()
    {
        Own(GoodsType.Hammer, 1);
        // Cells are named from 1 while pos counts from 0, so the door at pos 4 is Cell_5.
        var door = $"Cell_{Hunt.Board.Door!.pos + 1}";
        Click("HammerParentObj", door);
        Settle(2);
        // An opened door takes two more touches: one for its model, one for the way down. Each is
        // refused once here and must leave model and floor as they were, so that the same touch
        // works afterwards.
        var model = (PuzzleName)Hunt.Board.Door.rewardId;
        ClickRefused(door);
        Assert.False(Player.GetIsUnlocked(model));
        Click(door);
        Settle(2);
        Assert.True(Player.GetIsUnlocked(model));

        Click("m_cancelBt");
        ClickRefused(door);
        Assert.Equal(1, Hunt.Floor);
        Click(door);
        Settle(4);
        Assert.Equal(2, Hunt.Floor);
    }

    [Fact]
    public void WithoutEnergyAChallengeOffersSome()
    {
        var challenge = new TreasureHuntChallengeLevelData
        {
            levelId = (int)PuzzleName.Windmill,
            goalScore = 1500,
            levelScore = 3000,
            characterMainProperty = 1,
        };
        Ui.ShowUIWithInputData(GameState.THCharacterChoicePanel, UIGroup.SECOND, challenge);
        Settle();
        // The error code comes from the staged refusal, so the outcome does not depend on how much
        // energy the player really has.
        using (new BadLine(Game.App) { Code = NetWorkErrorCode.ARENA_EXCHANGE_TOKEN_NOTENOUGH, Fault = LineFault.Refusal })
            Click("Card1", "btnOKObj");
        Assert.Equal((true, false), (Ui.IsOpenPanel(GameState.BuyEnergyDialog), IsInLevel));
    }

    /// <param name="score">Of 1500 points that the challenge asks for.</param>
    [Theory]
    [InlineData(1500, true)]
    [InlineData(1499, false)]
    public void AChallengeIsWonWithExactlyItsGoal(int score, bool isWon)
    {
        // The goal itself counts as reached: 1500 of 1500 wins and shows only OkBtn, while 1499
        // loses and shows only ReChallengeBtn.
        ShowResult(score);
        Assert.Equal(Texts.Get(isWon ? TextId.HuntChallengeWon : TextId.HuntChallengeLost), Result.OutcomeText.Text);
        Assert.Equal((isWon, !isWon), (Result.OkBtn.ActiveSelf, Result.ReChallengeBtn.ActiveSelf));
    }

    [Fact]
    public void AnotherAttemptWithoutBuildingShowsItsResultAndNeedsEnergy()
    {
        ShowResult(900);
        // With this set, another attempt skips the building and goes straight to its result. The
        // 1200 points still miss the goal of 1500, which keeps ReChallengeBtn on the panel for the
        // refused attempt below.
        SecondWorldManager.Instance.IsAutoOperate = true;
        Answer(NetMessageId.TREASURE_HUNT_LEVEL_CHALLENGE, ResultWith(1200), () => Click("ReChallengeBtn"));
        Assert.Equal(Texts.Labelled(TextId.CombosScore, Texts.Progress(1200, 1500)), Result.ScoreInfo.Text);

        using (new BadLine(Game.App) { Code = NetWorkErrorCode.ARENA_EXCHANGE_TOKEN_NOTENOUGH, Fault = LineFault.Refusal })
            Click("ReChallengeBtn");
        Assert.Contains(Texts.Get(TextId.StoreNeedMore, Texts.Get(TextId.HuntEnergy)), DialogText);
    }

    /// <param name="currency">What the dialog takes, which stays open after a purchase.</param>
    [Theory]
    [InlineData(GameState.TreasureHuntStorePanel, "BuyBtn", GoodsType.FCoin)]
    [InlineData(GameState.TreasureHuntExchangeGoodsPanel, "ExchangeBtn", GoodsType.Diamond)]
    [InlineData(GameState.BuyEnergyDialog, "BuyBtn", GoodsType.Diamond)]
    public void ADoubleTapBuysOnce(GameState dialog, string name, GoodsType currency)
    {
        Own(currency, 5000);
        Game.Open(dialog);
        Settle();
        var button = $"{dialog}/{name}";
        Game.Hand.Click(button);
        Game.App.RunUntilIdle();
        // Read after the first purchase is through and before the second tap. If the price were
        // 50, the balance would go 4950, 4950, 4900: the second tap is ignored and the third buys
        // again.
        var price = 5000 - Player.GetGoods(currency);
        Click(button);
        // Without this check a dialog that sells nothing would pass, as a price of 0 satisfies
        // both comparisons.
        Assert.True(price > 0);
        Assert.Equal(5000 - price, Player.GetGoods(currency));
        Click(button);
        Assert.Equal(5000 - 2 * price, Player.GetGoods(currency));
    }

    [Fact]
    public void AShopThatCannotLoadTheNewDayKeepsItsRows()
    {
        TreasureHuntStorePanel.Open();
        Settle();
        var rows = Rows();
        // One in the morning of the next day is past the change of date whatever the time is now.
        // The refusal covers only this step, so the rows were loaded normally before it.
        using (new BadLine(Game.App) { Fault = LineFault.Refusal }) SkipTo(TimeManager.Now.Date.AddDays(1).AddHours(1));
        Assert.True(rows > 0);
        Assert.Equal(rows, Rows());

        static int Rows() => Ui.GetObjByGameState(GameState.TreasureHuntStorePanel)!.GetAllBelow<EventShopItem>().Count;
    }

    [Fact]
    public void AHuntThatAnotherDeviceHasFinishedShowsItsEnd()
    {
        var finished = Hunt.Data!;
        finished.isFinish = 1;
        Answer(NetMessageId.TREASURE_HUNT_QUERY_DATA, finished, () => Open(OverallActivityType.TreasureHunt));
        Assert.True(Game.Hand.Sight.CanTouch("SeeDetailsBtn"));
    }

    [Fact]
    public void EnergyIsNotSoldAfterTheEnd()
    {
        Hunt.UpdateActivityOpenState((int)ActivityOpenStateEnum.Ended);
        // Calls the handler directly, whatever the state of its button. The name is a string, so
        // renaming the method breaks this test only when it runs.
        Panel<TreasureHuntActivityTopInfo>(GameState.OverallActivtyBar).Call("OnGetMoreEnergy");
        Settle();
        Assert.Contains(Texts.Get(TextId.ActivityEnded), DialogText);
        Assert.False(Ui.IsOpenPanel(GameState.BuyEnergyDialog));
    }

    /// <summary>
    /// The goal stays at 1500, so callers choose between won and lost by the score alone.
    /// </summary>
    private static TreasureHuntChallengeLevelFinishData ResultWith(int score) =>
        new() { levelId = (int)PuzzleName.Windmill, totalScore = score, goalScore = 1500 };

    /// <summary>
    /// The panel is shown and settled inside the callback, while the prepared reply is still in
    /// force.
    /// </summary>
    private void ShowResult(int score) => Answer(NetMessageId.TREASURE_HUNT_LEVEL_CHALLENGE, ResultWith(score), () =>
    {
        Ui.ShowUI(GameState.TreasureHuntResultPanel);
        Settle(2);
    });
}
