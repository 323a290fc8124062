/*
 * Drives the automatic props through the real screens: the auto-finish prop from gift or purchase
 * to its use, stitching, runs by count, and the developers' recording aid. The base class supplies
 * the hand, the tray and the panels; the tests press buttons by name and then wait for a panel or
 * a tray count. Several press something while a run, a turn or a question is still open, since
 * that is where a prop could be lost or counted twice.
 */
using Brenvale.Engine;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Tests.Puzzle.Screens;

/// <summary>The props that place pieces by themselves.</summary>
public sealed class AutoFlightTests : LevelScreenTest
{
    [Fact]
    public void TheAutoFinishPropIsGivenOnceAndFinishesALevelWithoutABestTime()
    {
        Player.MarkUnlocked(City.Swiss);
        Open(PuzzleName.RamenShop);
        Click("receiveBtn");
        Click("AutoFinishFreeReceivePanel/CloseBtn");
        App.RunUntil(() => Player.GetGoods(GoodsType.AutoFinishLevel) == 2);
        // The second opening shows that the gift of two is not offered again.
        Open(PuzzleName.RamenShop);
        Assert.False(IsOpen(GameState.AutoFinishGuidePanel));

        Click("AutoFinishBtnObj");
        Click("YesBtnObj");
        // Fewer than 12 of the 14 pieces left means that the run is well under way when Back is
        // pressed, and it has to reach the result all the same.
        App.RunUntil(() => Tray.Left < 12);
        Hand.Key(Key.Back);
        WaitFor(GameState.puzzleResultPanel);

        // One of the two props is used up, and -1 stands in place of a best time.
        Assert.Equal((1, -1f), (Player.GetGoods(GoodsType.AutoFinishLevel), Store.GetFloat(Play.CurrentLevelTimeKey)));
        Assert.True(Play.Reward.IsDue);
    }

    [Fact]
    public void APropThatIsBoughtInALevelCanBeUsedThere()
    {
        // With the gift marked as received and no prop owned, the button leads to the purchase.
        Store.SetBoolean("HadReceiveFreeAutoFinishPropsKey", true);
        Player.MarkUnlocked(City.Swiss);
        Open(PuzzleName.RamenShop);
        Click("AutoFinishBtnObj");
        Click("BuyAutoFinishDialog/Confirm");
        Click("PaymentSheet/ConfirmBtn");
        Click("YesBtnObj");
        App.RunUntilIdle();
        var owned = Player.GetGoods(GoodsType.AutoFinishLevel);
        Assert.Equal((true, $"{owned}"), (owned > 0, Panel.AutoFinish.AutoFinishImgObj.Count.Text));
        // The clock must run again after the purchase, as the level goes on.
        Assert.True(Panel.Clock.IsTicking);

        Click("AutoFinishBtnObj");
        Click("YesBtnObj");
        App.RunUntil(() => Panel.Auto.IsAssembling);
    }

    [Fact]
    public void AReplayThatIsConfirmedAfterThePropHasBegunDoesNotTakeItsEffectAway()
    {
        Open(PuzzleName.RamenShop);
        Hand.Click("ReplayBtn");
        // The prop starts while the replay question is still open, so the late Yes meets a run
        // that has already begun.
        Panel.AutoFinish.Assemble();
        Answer(yes: true);
        WaitFor(GameState.puzzleResultPanel);
        Assert.True(Play.Reward.IsDue);
    }

    [Fact]
    public void StitchingPlacesItsShareOnceEvenWhileTheCameraTurns()
    {
        Open(PuzzleName.KyotoMoonBridge);
        Assert.False(Hand.Sight.CanTouch("OneClickStitchingBt"));
        KnowStitching();
        var share = OneClickStitchingDataModule.Instance.GetCurrentTableData()!.StitchingRatio;
        // The two presses follow each other directly, so stitching begins during the turn.
        Hand.Click("TurnRightBtn");
        Hand.Click("OneClickStitchingBt");
        Assert.False(Hand.Sight.CanTouch("tipBtn"));
        App.RunUntil(() => Panel.Stitching.DriftTxt.Owner.IsActive);

        // The share is rounded up: 30% of 13 would be 3.9 and so 4 pieces. A slot counted twice
        // during the turn would show here.
        Assert.Equal((int)MathF.Ceiling(13 * share / 100f), 13 - Tray.Left);
        Assert.False(Hand.Sight.CanTouch("OneClickStitchingBt"));
        Level.FinishLevel();
    }

    [Fact]
    public void StitchingIsOfferedInTheFirstHalfOnly()
    {
        Open(PuzzleName.KyotoMoonBridge);
        KnowStitching();
        // Half of 13 is 6.5, so the offer stands with 6 pieces placed and is gone with the
        // seventh.
        for (var i = 0; i < 6; i++) Level.PlaceNext();
        Assert.True(Hand.Sight.CanTouch("OneClickStitchingBt"));

        Level.PlaceNext();
        Assert.False(Hand.Sight.CanTouch("OneClickStitchingBt"));
    }

    [Fact]
    public void ARunByCountTakesThePieceOutOfTheHandAndGivesTheLevelBack()
    {
        Open(PuzzleName.RamenShop);
        // The piece is in the hand when the run starts. It must go back instead of being placed on
        // release, so 14 pieces less 3 leave 11, and the level can still be finished by hand.
        Level.Take(Piece("A04"));
        Play.Auto.StartByCount(3);
        Hand.Release();
        App.RunUntil(() => !Panel.Auto.IsAssembling);

        Assert.Equal(11, Tray.Left);
        Level.FinishLevel();
    }

    [Fact]
    public void TheIntroductionOfStitchingSwitchesItOn()
    {
        Open(PuzzleName.RamenShop);
        UIManager.Instance.ShowUI(GameState.OneClickStitchingPushPanel);
        Click("m_okBt");

        Assert.True(OneClickStitchingDataModule.Instance.GetIsActive());
    }

    [Fact]
    public void TheRecordingAidIsForDevelopersAndPlacesOnePieceOrAll()
    {
        Open(PuzzleName.RamenShop);
        Assert.False(Hand.Sight.CanTouch("SucaiBtn"));
        Panel.Auto.DeveloperButtons.SetActive(true);
        Click("SucaiBtn");
        for (var tap = 0; tap < 7; tap++) Click("StartRecording");
        var left = Tray.Left;

        Click("AutoWrongBtn");
        Level.Wait(5);
        // Counting the pieces that have a real width checks that they are shown in the tray again
        // after the wrong attempt, and not merely that none was placed.
        Assert.Equal(left, Tray.Current!.Pieces.Count(piece => piece.Rect!.Width > 1));
        Click("AutoOneBtn");
        Level.Wait(5);
        Assert.Equal(left - 1, Tray.Left);

        Click("AutoAllBtn");
        WaitFor(GameState.puzzleResultPanel);
        Assert.False(IsOpen(GameState.SucaiPanel));
    }

    /// <summary>
    /// Lets the game run for 0.4 seconds before each press. Tests that need a press in the middle
    /// of something call Hand.Click directly.
    /// </summary>
    private void Click(string name)
    {
        App.Run(0.4f);
        Hand.Click(name);
    }
}
