/*
 * Checks when an explanation may appear over a level, reading the step number from the open guide
 * panel. Most tests enter through OpenWithHints, which ends the earlier guides and sets the
 * player's state before the level starts. They then place, put back or wait, and compare ShownStep
 * with the expected step. FollowTutorial carries out the shown step, after which a pointing hand
 * may remain on the panel.
 */
using Brenvale.Engine;
using Brenvale.Game.Progress;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Tests.Puzzle.Screens;

/// <summary>When the tutorial's guides and hints interrupt a level, and when they wait.</summary>
public sealed class LevelHintTests : LevelScreenTest
{
    /// <summary>
    /// Seconds that are long enough for the idle hint; the first test also waits 0.7 of it, 7.35
    /// seconds, to stay below the limit.
    /// </summary>
    private const float LongIdle = 10.5f;

    /// <summary>
    /// Null while no guide panel is there, which lets a test tell "nothing explained" from any step
    /// number.
    /// </summary>
    private static int? ShownStep =>
        UIManager.Instance.GetObjByGameState(GameState.GuideForcePanel).OrNone()?.Get<GuideForcePanel>()!.Step.Number;

    [Fact]
    public void AnIdlePlayerIsShownHowToTurnUntilTheModelTurns()
    {
        OpenWithHints();

        // Whatever the player does begins the wait anew.
        foreach (var act in new Action[] { () => Level.PlaceNext(), () => Hand.Click("TurnLeftBtn"), () => Hand.Click("TurnRightBtn") })
        {
            act();
            // Two such waits make 14.7 seconds, more than LongIdle, so a hint would show if an act
            // did not restart the count.
            Level.Wait(LongIdle * 0.7f);
            Assert.Null(ShownStep);
        }

        Hand.Click("ReplayBtn");
        // The replay question is open during this wait, and idle time under it must not bring the
        // hint.
        Level.Wait(LongIdle);
        Assert.Null(ShownStep);

        Answer(yes: false);
        Level.Wait(LongIdle);
        Assert.Equal(BattleInfoGuide.ModelRotate, ShownStep);
        Level.FollowTutorial();
        Level.Wait(0.1f);
        Assert.True(Panel.Guides.Hand.Pointer.Owner.IsActive);

        Hand.Click("TurnRightBtn");
        Level.Wait(0.1f);
        Assert.False(Panel.Guides.Hand.Pointer.Owner.IsActive);
    }

    [Fact]
    public void NoHintExplainsHowToBuildAFinishedGroup()
    {
        OpenWithHints(PuzzleName.JejuWaterfall);
        while (Tray.Current!.Left > 0) Level.PlaceNext();
        Level.Wait(LongIdle);
        Assert.Null(ShownStep);
    }

    [Fact]
    public void TheHintToTryAnotherPieceComesAfterFiveArePutBackWithoutAnyPlaced()
    {
        OpenWithHints();
        PutBack(times: 4);
        // The placed piece clears the count: after 4 put back, the next 5 must pass without a hint
        // until the last of them.
        Level.PlaceNext();
        PutBack(times: 5);
        Assert.Equal(BattleInfoGuide.ChangePiece, ShownStep);

        // The back key leaves the level only when nothing is explained.
        Hand.Key(Key.Back);
        Assert.True(IsOpen(GameState.BattleUI));

        void PutBack(int times)
        {
            for (var i = 0; i < times; i++)
            {
                // Checked before each piece is taken, so the fifth round proves that four were not
                // enough.
                Assert.Null(ShownStep);
                Level.Take(Piece("A04"));
                Hand.MoveTo(Tray.Well.ScreenArea.Centre);
                Hand.Release();
            }
        }
    }

    [Fact]
    public void AResumedLevelExplainsUndoOnlyWhileItsButtonIsThere()
    {
        OpenWithHints();
        // A slot that hides exactly one object gives a record of two pieces: the slot's own and
        // the one it hides.
        var early = Play.Scene!.Slots.First(slot => slot.HideObjList.Count == 1);
        var support = PartName.Of(early.HideObjList[0].Name).ToString();
        Player.SetPuzzleProgress(PuzzleName.RamenShop, ProgressRecord.Write(PuzzleName.RamenShop, [early.Name, support]));
        Open(PuzzleName.RamenShop);

        Assert.Equal((2, false, null), (Play.PieceNum - Tray.Left, Panel.UndoBtn.Owner.IsActive, ShownStep));
    }

    [Fact]
    public void TheHandAtUndoLeavesWhenThePlayerBuildsOn()
    {
        OpenWithHints();
        Level.PlaceNext();
        // Picks a piece whose slot is active but shielded, the case that leads to the undo step.
        Level.Place(Tray.Pieces.First(piece => LevelScreen.SlotOf(piece) is { Owner.IsActive: true } slot && slot.IsShielded()));
        App.RunUntil(() => ShownStep == BattleInfoGuide.UseUnDo);
        Level.FollowTutorial();
        Assert.True(Panel.Guides.UndoGuideObj.IsActive);

        Level.PlaceNext();
        Assert.False(Panel.Guides.UndoGuideObj.IsActive);
    }

    [Fact]
    public void AGuideWaitsForTheIntroductionAndFirstRunOfStitching()
    {
        Progression.FinishLevels(4);
        // The count of finished levels must reach ModelCount before the level opens for stitching
        // to be introduced.
        Player.SetLevelCompleteCount(OneClickStitchingDataModule.Instance.PushTableData!.ModelCount);
        Open(PuzzleName.KyotoGoldenPavilion);
        Level.Wait(1);
        Assert.Null(ShownStep);

        Hand.Click("m_okBt");
        Assert.True(IsOpen(GameState.GuideForceOneClickStitchingPanel));
        Level.FollowTutorial();
        Assert.True(Panel.Auto.IsAssembling);
        WaitFor(GameState.GuideForcePanel);

        Assert.False(Panel.Auto.IsAssembling);
        Assert.True(OneClickStitchingDataModule.Instance.GetIsFinishedGuide());
        Level.FinishLevel();
    }

    private void OpenWithHints(PuzzleName level = PuzzleName.RamenShop)
    {
        new GuideDebugOptions().FinishGuides();
        KnowStitching();
        Player.SetLevelCompleteCount(5);
        Open(level);
    }
}
