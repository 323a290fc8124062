/*
 * Ties a level screen to the shared scoring manager. The base class times placements and calls
 * Grade and Tick, which feed the manager; the manager's signals come back through Subscribe as the
 * glow and the broadcast notices. Begin stops the clocks until the info panel reports ready, and
 * Release starts them. Later the tutorial and the exit question each stop them again, until the
 * tutorial closes or the player decides to stay.
 */
using Brenvale.Engine;
using Brenvale.Game.SecondWorld;

namespace Brenvale.Game.Puzzle;

/// <summary>A scored level of the second world or of an activity in its style: feeds its scoring and asks before it is left.</summary>
public sealed class SecondWorldStrip : ScoredStrip
{
    private const float TutorialDelay = 1;

    public SecondWorldBattleInfoPanel SecondWorldInfoObj = null!;
    public SceneObject InfoBtnObj = null!;
    public RoleGuards Guards = null!;

    /// <summary>
    /// Has a value before Begin puts in the level's own kind, so TakesExit can ask its question at
    /// any time.
    /// </summary>
    private ScoredPlay play = SecondWorldPlay.Instance;

    protected override bool IsWaiting => Guards.IsAnimating;

    private static SecondWorldPuzzleManager Scoring => SecondWorldPuzzleManager.Instance;

    public override bool Serves(PlayKind kind) => kind is ScoredPlay;

    public override void OnUndo() => Scoring.SWBackStep();

    public override void OnReplay() => Scoring.ResetCountData();

    public override void OnClockSwitched(bool isRunning) => Scoring.CanCombosUpdateTime = isRunning;

    public override void OnFinishedLook()
    {
        // Drops the tutorial that Release may have waiting, which would otherwise open over the
        // finished picture.
        CancelCalls();
        BroadCastManager.Instance.Forget(BroadCastType.SecondWorld);
        foreach (var part in new[] { SecondWorldInfoObj.Owner, InfoBtnObj, ComboObj }) part.SetActive(false);
    }

    public override bool TakesExit()
    {
        // The exit counts as taken while the question is still open; Leave runs only on a yes.
        AskToLeave(play.LeaveQuestion, Leave);
        return true;
    }

    protected override void Begin()
    {
        play = (ScoredPlay)PuzzleManager.Instance.Kind;
        Subscribe();
        Screen.SetClockRunning(false);
        Screen.Clock.IsScreenHeld = true;
        // A level that shows its finish stops here: Release is not called, so the clocks stay
        // stopped and the screen stays held.
        if (PuzzleManager.Instance.ShowsFinish()) return;

        SecondWorldInfoObj.Owner.SetActive(true);
        InfoBtnObj.SetActive(play.IsExplained);
        if (!play.IsExplained) Screen.ReplayBtn.Owner.SetActive(false);
        SecondWorldInfoObj.Init(onReady: Release);
    }

    protected override void Grade(float seconds, bool isLevelFinish)
    {
        // With no clocked frame since the placement before, seconds is 0 and counts as 1; 0.4
        // stays 0.4.
        Scoring.SWAddComBosCount(seconds > 0 ? seconds : 1);
        Scoring.SWAddPieceCount(1);
    }

    protected override void Tick(float seconds) => Scoring.Update();

    private void Release()
    {
        Screen.Clock.IsScreenHeld = false;
        Screen.SetClockRunning(true);
        if (play.IsExplained && !SecondWorldTutorialPanel.HasReadAll)
            CallLater(ShowTutorialPanel, TutorialDelay);
    }

    private void Subscribe()
    {
        this.Listen(Scoring.BurnStarted, () => ComboObj.SetActive(true));
        this.Listen(Scoring.BurnExtended, _ => ComboObj.SetActive(true));
        this.Listen(Scoring.BurnEnded, () => ComboObj.SetActive(false));
        this.Listen(Scoring.TutorialClosed, () => Screen.SetClockRunning(true));
        this.Listen(Scoring.ComboScored, Announce);
    }

    private void Announce(int streak, ScoreRecord placed, float seconds)
    {
        // A grade that the manager does not accept here is announced as Good with a count of 1,
        // even if the streak is 4.
        var notice = Scoring.GetIsGreatGood(placed.Grade)
            ? GradeNotice((ComBosType)placed.Grade, streak, seconds)
            : GradeNotice(ComBosType.Good, 1, seconds);
        (notice.Type, notice.IsShowBuffer) = (BroadCastType.SecondWorld, placed.IsChangeSuper);
        BroadCastManager.Instance.BroadCast(notice);
    }

    /// <summary>Only the tutorial's closing restarts the clocks, so they stop only when it has opened.</summary>
    private void ShowTutorialPanel()
    {
        if (UIManager.Instance.ShowUI(GameState.SecondWorldTutorialPanel) != null) Screen.SetClockRunning(false);
    }

    private void Leave()
    {
        // Reports the level while the scoring data and the battle are still in place; the calls
        // below clear both.
        play.OnGivenUp(PuzzleManager.Instance.CurrentLevel);
        UIManager.Instance.HideUI(GameState.SecondWorldTutorialPanel);
        Scoring.ResetData();
        PuzzleManager.Instance.ExitBattle();
        UIManager.Instance.HideUI(GameState.BattleUI);
        UIManager.Instance.ShowUI(GameState.Loading);
    }
}
