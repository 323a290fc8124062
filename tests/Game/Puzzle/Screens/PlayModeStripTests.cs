/*
 * Plays levels in the modes that add their own strip to the battle panel: combo runs, the scored
 * second world, the treasure hunt, the star challenge and the championships. A test sets the
 * mode's manager first, then starts the level with the matching kind, because the level takes up
 * those values as it opens. Clocks are a shared concern: previews, countdowns, questions and
 * tutorials hold them, and the tests compare times before and after. Combo tests go through
 * StartComboRun, which returns once the start countdown is over and the clock runs.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Championships;
using Brenvale.Game.Activities.StarChallenge;
using Brenvale.Game.Activities.TreasureHunt;
using Brenvale.Game.Assets;
using Brenvale.Game.Progress;
using Brenvale.Game.Puzzle;
using Brenvale.Game.SecondWorld;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Puzzle.Screens;

public sealed class PlayModeStripTests : LevelScreenTest
{
    private static ComBosPuzzleManager Combos => ComBosPuzzleManager.Instance;

    [Fact]
    public void AComboRunScoresBurnsAndCarriesItsClockIntoTheNextLevel()
    {
        StartComboRun();
        Level.PlaceNext();
        // One of three pieces is placed, so the gauge is not full and this click must change
        // nothing.
        Hand.Click("BurnBtn");
        Assert.Equal((ComBosMode.NormalMode, "1"), (Combos.GetComBosMode(), Read("CombosPieceCountText")));
        for (var piece = 1; piece < 3; piece++) Level.PlaceNext();
        Level.Wait(1);
        Assert.Equal($"{Combos.GetCurCombosScore()}", Read("MyScoreText"));
        Assert.NotEqual("0", Read("MyScoreText"));

        Hand.Click("BurnBtn");
        Assert.Equal((ComBosMode.BurningMode, "10s"), (Combos.GetComBosMode(), Read("CombosLeftTimeText")));
        Level.Wait(1.5f);
        // A second click while burning must not start the ten seconds anew, so the text has to
        // differ from "10s".
        Hand.Click("BurnBtn");
        Assert.NotEqual("10s", Read("CombosLeftTimeText"));
        // Read just before the placement, so that the difference afterwards is the gain of that
        // one piece.
        var score = Combos.GetCurCombosScore();
        Level.PlaceNext();
        Assert.Equal("+" + Texts.Number(Combos.GetCurCombosScore() - score), Read("AddScoreText"));

        Level.FinishLevel();
        // Taken after the last piece, when the clock stands; the next level, LTB, must show the
        // same time.
        var left = Panel.Clock.CurrentTime;
        WaitFor(GameState.CombosPopNextLevelPanel);
        WaitFor(GameState.CombosPopPreviewPanel);
        Assert.Equal((PuzzleName.LTB, left), (Play.CurrentLevel, Panel.Clock.CurrentTime));
        Assert.InRange(left, 1, 180);
    }

    [Fact]
    public void TheFirstFullGaugeEndsItsGuideByBurning()
    {
        // An unseen guide is what makes the full gauge open a tutorial; following it must end in
        // burning and mark the guide as finished.
        StartComboRun(hasSeenGuide: false);
        for (var piece = 0; piece < 3; piece++) Level.PlaceNext();
        Level.Wait(1);
        Level.FollowTutorial();
        Level.Wait(2);
        Assert.Equal((ComBosMode.BurningMode, false, true), (Combos.GetComBosMode(), Combos.IsGuide, Combos.GetPopGuideIsFinish()));
    }

    [Fact]
    public void AGaugeThatFillsWithTheLastPieceDoesNotStopTheNextLevel()
    {
        // With 14 pieces to burn the gauge is full when Christmas is finished, which the check
        // after FinishLevel confirms.
        StartComboRun(hasSeenGuide: false, piecesToBurn: 14);
        Level.FinishLevel();
        Assert.True(Combos.CanTriggerBurnCount());
        WaitFor(GameState.CombosPopPreviewPanel);
        Level.Wait(3);
        Hand.Click("SkipPreviewBtn");
        WaitForStartCountdown();
        // The guide held over from the last level may come up now, and following it has to start
        // the burning.
        Level.PlaceNext();
        Level.Wait(1);
        Level.FollowTutorial();
        Level.Wait(2);
        Assert.Equal(ComBosMode.BurningMode, Combos.GetComBosMode());
    }

    [Fact]
    public void AComboRunWhoseNextLevelCannotBeLoadedAsksOnceHowToGoOn()
    {
        StartComboRun();
        // Three failures are raised in a row but ask one question: after it is refused, the next
        // dialog is the one about ending the run, not a repeat.
        AssetProvider.DownloadCancelled.Raise();
        AssetProvider.ConnectionFailed.Raise();
        AssetProvider.DownloadFailed.Raise(Combos.GetChallengeLevel());
        AssertAsked(TextId.CombosDownloadCancelled);
        Answer(yes: false);
        AssertAsked(TextId.CombosEndRunQuestion);

        void AssertAsked(int question)
        {
            WaitFor(GameState.CommonDialog);
            var dialog = UIManager.Instance.GetObjByGameState(GameState.CommonDialog)!.Get<CommonDialog>()!;
            Assert.Equal(Texts.Get(question), dialog.BodyInfoText.Text);
        }
    }

    [Fact]
    public void TheExitQuestionHoldsTheComboClockAndARefusedResultLeavesTheLevel()
    {
        StartComboRun();
        Hand.Click(Panel.CloseBattleBtn.Owner);
        var left = Panel.Clock.CurrentTime;
        Level.Wait(3);
        Assert.Equal(left, Panel.Clock.CurrentTime);
        Answer(yes: false);

        // One second is left and a piece is in the hand, so the time runs out during the wait: the
        // piece must be let go and the clock held.
        Panel.Clock.CurrentTime = 1;
        Level.Take(Tray.Pieces.First(piece => !piece.IsPlaced));
        Level.Wait(2);
        Assert.Equal((true, false), (Panel.Clock.IsScreenHeld, Panel.Held.IsHeld));
        Hand.Release();
        Answer(yes: true);
        App.RunUntil(() => !IsOpen(GameState.BattleUI));
    }

    /// <summary>A built model is timed again while it can still win stars.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AScoredLevelOpensItsTutorialAndIsLeftThroughAQuestion(bool wasBuilt)
    {
        // The finish status is set before the level starts, so both a new and a built model go
        // through the same checks.
        Player.SetFinishStatus(PuzzleName.Christmas, wasBuilt);
        Leave();
        Level.Start(PuzzleName.Christmas, new() { Kind = SecondWorldPlay.Instance });
        WaitFor(GameState.SecondWorldTutorialPanel);
        Assert.False(Panel.Clock.IsTicking);
        // Read while the tutorial covers the level; the four clicks, with a second between them,
        // must not find the stopwatch moved on.
        var time = Panel.Stopwatch.CurrentTimeNormal;
        foreach (var button in new[] { "RightBtn", "RightBtn", "RightBtn", "DoneBtn" })
        {
            Assert.Equal(time, Panel.Stopwatch.CurrentTimeNormal);
            Level.Wait(1);
            Hand.Click(button);
        }

        Assert.InRange(time, 1, 10);
        Assert.True(SecondWorldPuzzleManager.Instance.CanCombosUpdateTime);

        Level.PlaceNext();
        Hand.Click(Panel.CloseBattleBtn.Owner);
        Answer(yes: true);
        Assert.Equal((false, true), (IsOpen(GameState.BattleUI), IsOpen(GameState.Loading)));
    }

    [Fact]
    public void ASecondAttemptGoesOnWithTheScoreOfTheFirst()
    {
        Leave();
        // 1500 of 3000 points are brought along, so the goal bar starts at 0.5 and the next piece
        // adds to that.
        SecondWorldPuzzleManager.Instance.StartPuzzle(
            PuzzleName.Christmas, TreasureHuntPlay.Instance, new(TotalScore: 1500, GoalScore: 3000));
        Level.WaitForScreen();
        Assert.Equal(("1,500/3,000", 0.5f), (Read("ScoreNumText"), Goal().FillAmount));
        Level.PlaceNext();
        Level.Wait(1);
        Assert.InRange(Goal().FillAmount, 0.5f, 0.9f);

        Image Goal() => Panel.Owner.GetBelow<SecondWorldBattleInfoPanel>()!.GoalBar.Fill;
    }

    [Fact]
    public void TheStarChallengeHidesItsPropsAndGuidesNewcomers()
    {
        Open(PuzzleName.Christmas, StarPlay.Instance);
        WaitForStartCountdown();
        var guide = Panel.Owner.GetBelow<ChallengeStarStrip>()!.ChallengeStarGuideObj;
        Assert.Equal((true, false, false), (guide.ActiveSelf, Panel.DrawingBtn.Owner.IsActive, Panel.TurnButtons.IsActive));
        // With the turn buttons hidden, a swipe is answered by a toast.
        Level.Swipe(1);
        Assert.True(IsOpen(GameState.ToastPrefab));

        // Ten victories mark a player who no longer needs the guide.
        StarKeys.Victories.Value = 10;
        Open(PuzzleName.Christmas, StarPlay.Instance);
        Assert.False(Panel.Owner.GetBelow<ChallengeStarStrip>()!.ChallengeStarGuideObj.ActiveSelf);

        // The wheel is off here, but not the button.
        App.RunUntil(() => !Panel.Clock.IsScreenHeld, seconds: 30);
        Hand.Click("AMagnifyingGlass");
        Level.Wait(0.6f);
        Assert.True(Panel.Zoom.OnCameraPinMove);
    }

    [Fact]
    public void TheChampionshipsPropIsSoldWhenNoneIsOwnedAndPlacesThreePiecesOnceALevel()
    {
        Leave();
        ChampionshipsManager.Instance.IsCanUseProp = true;
        // Value 1 skips the gift that the other championships test gets with -1, so an empty stock
        // leads to the shop.
        ChampionshipsManager.Instance.SetPropGuideVal(1);
        Level.Start(PuzzleName.Christmas, new() { Kind = ChampionshipPlay.Instance });
        Hand.Click("ChampionshipsBtnObj");
        Level.Wait(0.5f);
        Assert.Equal((true, false), (IsOpen(GameState.battlePropsBuyPanel), Panel.Clock.IsTicking));
        Hand.Key(Key.Back);
        Assert.Equal((false, true), (IsOpen(GameState.battlePropsBuyPanel), Panel.Clock.IsTicking));

        // Two are owned so that one remains after use: the button must then be off because of the
        // limit for the level, not for lack of props.
        Own(GoodsType.ChampionShips_Props1, 2);
        var before = Tray.Left;
        Hand.Click("ChampionshipsBtnObj");
        App.RunUntil(() => Player.GetGoods(GoodsType.ChampionShips_Props1) == 1);
        // The prop is spent at once but its three pieces take time to land, hence the long wait
        // before the tray is counted.
        Level.Wait(15);
        Assert.Equal((before - 3, false), (Tray.Left, Panel.Find("ChampionshipsBtnObj")!.Get<Button>()!.Interactable));
    }

    [Fact]
    public void TheFirstChampionshipsPropIsAGiftThatItsGuideUses()
    {
        Leave();
        ChampionshipsManager.Instance.IsCanUseProp = true;
        ChampionshipsManager.Instance.SetPropGuideVal(-1);
        // The general championships guide is finished and the one for tools reopened, so that the
        // forced panel below belongs to the prop.
        GuideHelper.Instance.ForceFinishModule(GuideIdType.Championships, true);
        GuideHelper.Instance.ForceFinishModule(GuideIdType.Championships_Tools, false);
        Level.Start(PuzzleName.Christmas, new() { Kind = ChampionshipPlay.Instance });
        var before = Tray.Left;
        Hand.Click("ChampionshipsPropOpenPanel/BtnText");
        WaitFor(GameState.GuideForcePanel);
        while (IsOpen(GameState.GuideForcePanel)) Hand.Click("myHighLightObj");
        Level.Wait(15);
        // The stock is back at 0 because the guide has used up the gift, and three pieces have
        // left the tray.
        Assert.Equal((before - 3, 0), (Tray.Left, Player.GetGoods(GoodsType.ChampionShips_Props1)));
    }

    private string Read(string text) => Panel.Find(text)!.Get<Text>()!.Text;

    /// <summary>
    /// With the defaults the burning guide is over and the gauge fills after three pieces.
    /// </summary>
    private void StartComboRun(bool hasSeenGuide = true, int piecesToBurn = 3)
    {
        Leave();
        Combos.SetPopGuideFinishVal(hasSeenGuide ? 1 : 0);
        // The manager gets its level list before GetChallengeLevel is asked for the level to
        // start; Christmas comes first and LTB second.
        Combos.SetConfigInfo(new CombosPopChallengesData
        {
            baseScore = 100,
            stirUpScore = 200,
            stirUpPieceCount = piecesToBurn,
            challengesLevelList = [(int)PuzzleName.Christmas, (int)PuzzleName.LTB],
        });
        Combos.StartPuzzle(Combos.GetChallengeLevel());
        WaitFor(GameState.CombosPopPreviewPanel);
        Level.Wait(3);
        Hand.Click("SkipPreviewBtn");
        WaitForStartCountdown();
    }

    private void WaitForStartCountdown()
    {
        WaitFor(GameState.TheCountdownPanel);
        // Waits until the countdown has run out; the check after it stops a test early if the
        // clock is still held.
        Level.Wait(8.5f);
        Assert.False(Panel.Clock.IsScreenHeld);
    }
}
