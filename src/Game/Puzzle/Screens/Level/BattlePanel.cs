/*
 * Ties the parts of a level screen together. OnStart collects the strips that serve this play
 * mode, opens the level, restores its progress, and only then initialises the parts. Each placed
 * piece leads to CheckFinish, which completes the group, finishes the level when no group is open,
 * and then tells the strips and PiecePlaced. Most other overrides first ask whether an automatic
 * run, a held screen or the play mode forbids the action, and pass on to LevelScreen if not. The
 * parts reach each other through the properties here.
 */
using Brenvale.Engine;
using Brenvale.Game.Ads;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Puzzle;

/// <summary>
/// The screen of an ordinary level, in every play mode. It starts its parts in order and decides when the level is finished.
/// </summary>
public class BattlePanel : LevelScreen, IAutoAssemblyScreen
{
    private const float StartCheckDelay = 0.2f;
    /// <summary>
    /// Empty until OnStart fills it, so loops that run earlier do nothing.
    /// </summary>
    private LevelStrip[] strips = [];
    /// <summary>
    /// True while stored pieces are put back, which keeps OnShieldsChanged from starting the undo
    /// hint.
    /// </summary>
    private bool isRestoring;

    public ModelZoom Zoom = null!;
    public DrawingPanel Drawing = null!;
    public BattleGestureGuide GestureGuide = null!;
    public Button DrawingBtn = null!;

    /// <summary>The room between header and tray.</summary>
    public UiRect ModelArea = null!;

    /// <summary>Pieces were placed, and everything on the screen has taken note.</summary>
    public Signal PiecePlaced { get; } = new();

    /// <summary>False while drags must not turn the model.</summary>
    [NotStored]
    public bool IsOpListen { get; set; } = true;

    /// <summary>The open level screen, if there is one.</summary>
    public static BattlePanel? Current
    {
        // Looked up afresh at each call, so no reference to a closed screen is kept; callers must
        // expect null.
        get
        {
            var shown = UIManager.Instance.GetObjByGameState(GameState.BattleUI);
            return shown == null ? null : shown.Get<BattlePanel>();
        }
    }

    [NotStored]
    public float AutoSpeedUp { get; set; }

    [NotStored]
    public int AutoPlaced { get; set; }

    /// <summary>
    /// This part and those below are looked up at each access. The ! means that a missing part
    /// shows only when it is first used.
    /// </summary>
    public LevelClock Clock => Get<LevelClock>()!;

    public LevelStopwatch Stopwatch => Get<LevelStopwatch>()!;

    public TimedLevel Timed => Get<TimedLevel>()!;

    public LevelEnding Ending => Get<LevelEnding>()!;

    public LevelAds Ads => Get<LevelAds>()!;

    public LevelGuides Guides => Get<LevelGuides>()!;

    public AutoFlights Auto => Get<AutoFlights>()!;

    public AutoFinishButton AutoFinish => Get<AutoFinishButton>()!;

    public BattleForOneClickStitchingUI Stitching => Get<BattleForOneClickStitchingUI>()!;

    public IReadOnlyList<LevelStrip> Strips => strips;

    public float GetProgress() => Tray.Progress;

    public int GetLeftPieceCount() => Tray.Left;

    public void SetAutoRunning(bool isShown) => Auto.SetRunning(isShown);

    public bool ShowOpenGroup() => Auto.ShowOpenGroup();

    public void FlyNextPiece(bool isRight) => Auto.MoveNextPiece(isRight);

    public void PlaceWithoutFlight(AssemblyController slot) => Auto.PlaceWithoutFlight(slot);

    /// <summary>Switches zooming and turning by the player on or off.</summary>
    public void SetCameraControls(bool isActive)
    {
        IsOpListen = isActive;
        // Zooming needs both the permission given here and ModelZoom.IsOffered, so true alone may
        // leave it off.
        if (Puzzle.CameraControl != null) Puzzle.CameraControl.MayZoom = isActive && ModelZoom.IsOffered;
    }

    public override void SetClockRunning(bool isCan)
    {
        // After Clock.Stop this has no effect on the countdown, since IsPaused asks IsStopped as
        // well.
        Clock.IsTicking = isCan;
        foreach (var strip in strips) strip.OnClockSwitched(isCan);
    }

    /// <summary>
    /// Once the countdown has run out, a held piece goes back instead of into its slot. Levels
    /// without a countdown are not affected, as HasRunOut is false there.
    /// </summary>
    public override void DropPiece() => Held.Drop(mayPlace: !Clock.HasRunOut);

    public override void TipBtnCallBack()
    {
        if (Auto.IsAssembling) return;
        Guides.HideUseTipGuide();
        GuideHelper.Instance.MarkKnown(GuideIdType.CorePlayTip);
        // Timed may answer the press with a sale of its own; the guide counts as known either way.
        if (!Timed.SellsTipsInstead()) base.TipBtnCallBack();
    }

    public override void HandleBackStep()
    {
        if (Auto.IsAssembling) return;
        Guides.HideUndoTipGuide();
        // Undo may change nothing. Only a different count, such as 12 left before and 13 after, is
        // reported to the strips.
        var before = Tray.Left;
        base.HandleBackStep();
        if (Tray.Left == before) return;
        foreach (var strip in strips) strip.OnUndo();
    }

    public void OnClickDrawing() => Drawing.Toggle();

    public override void ExitBattleBtnCallBack() => Ending.Exit();

    public override void ReplayBtnCallBack()
    {
        if (!HasFinished) base.ReplayBtnCallBack();
    }

    /// <summary>Finishes the level as it stands; for the developers' recordings.</summary>
    public void OnHandleAutoPuzzle()
    {
        if (HasFinished) return;
        Stopwatch.SaveNormalTime(gotoBackground: false);
        FinishLevel();
    }

    /// <summary>
    /// Where the mode prescribes the next piece, only a piece whose part matches the expected slot
    /// may aim. With no tips or an empty slot name, any piece may.
    /// </summary>
    public override bool MayAim(TrayPiece piece) => !Puzzle.Kind.ShowsNextPiece
        || Puzzle.Tips?.ExpectedSlot is not { Length: > 0 } expected || PartName.Match(expected, piece.Part);

    protected internal override bool MayTurn(bool isRight) =>
        IsOpListen && !Clock.IsScreenHeld && !ComBosPuzzleManager.Instance.IsGuide && !Puzzle.ShowsFinish();

    protected internal override void OnPicked()
    {
        if (!Puzzle.Kind.ShowsNextPiece) base.OnPicked();
    }

    protected internal override void OnReturned()
    {
        if (!Puzzle.Kind.ShowsNextPiece) base.OnReturned();
        if (!InputState.Current.IsHeld()) Guides.CountReturnedPiece();
    }

    protected internal override void HandleTip(bool isWatchVideo)
    {
        // PauseForTip keeps the longer of the pause still running and the new one, so two quick
        // tips don't add up.
        Clock.PauseForTip(isWatchVideo);
        Puzzle.ShowTip(Clock.CurrentTime);
        Ads.SetTipsNoOperateTime(0);
        Timed.OnPropGranted(isWatchVideo ? WatchVideoRewardType.TIPS : WatchVideoRewardType.NONE);
    }

    protected internal override void OnHelpVideoWatched() => Timed.OnPropGranted(WatchVideoRewardType.HELP_PUZZLE);

    /// <summary>
    /// In modes that prescribe the next piece, help must go to the slot of the tip, or it would
    /// place a piece out of turn.
    /// </summary>
    protected internal override AssemblyController? FindHelpTarget() =>
        Puzzle.Kind.ShowsNextPiece ? Puzzle.Scene!.FindSlotOfTip() : base.FindHelpTarget();

    protected override void OnStart()
    {
        // Inactive strips are included, because a strip may be hidden until its mode needs it.
        // This comes first, as later steps already loop over the strips.
        strips = [.. Owner.GetAllBelow<LevelStrip>(withInactive: true).Where(strip => strip.Serves(Puzzle.Kind))];
        Puzzle.Auto.ForgetStitching();
        Open();
        PrepareTray();
        // Restoring comes before SelectFirstOpenGroup, which needs to know the pieces already
        // placed, and before the parts' Init.
        RestoreProgress();
        SelectFirstOpenGroup();
        this.Listen(Puzzle.TurnEnded, OnViewSettled);

        Timed.Init();
        Stopwatch.Init();
        AutoFinish.Init();
        Stitching.OnOpen();
        Ads.Init();
        Guides.Init();
        foreach (var strip in strips) strip.OnLevelStart();
        // A restored level may have no pieces left, so the finish is checked once without a placed
        // piece.
        CheckFinishIn(true, StartCheckDelay);
    }

    protected override bool MayPick(TrayPiece piece)
    {
        // The cheap conditions come first; then a single strip that holds the tray is enough to
        // refuse.
        if (Clock.IsScreenHeld || Zoom.OnCameraPinMove || Auto.IsAssembling) return false;
        return !Array.Exists(strips, strip => strip.HoldsTray()) && base.MayPick(piece);
    }

    protected override void ChooseGroup(int index)
    {
        // A choice made while the camera still turns is dropped, not queued.
        if (Puzzle.CameraControl != null && Puzzle.CameraControl.IsTurning()) return;
        Guides.OnGroupChosen();
        // Tested before the base call switches groups, so the ad follows the completed group that
        // the player is leaving.
        if (Tray.Current is { PuzzleResult: true }) Ads.ShowBetweenGroups();
        base.ChooseGroup(index);
        OnViewSettled();
    }

    protected override void OnShieldsChanged(int shieldCount)
    {
        // Modes that prescribe the next piece report zero shields to the base, whatever the real
        // count is.
        base.OnShieldsChanged(Puzzle.Kind.ShowsNextPiece ? 0 : shieldCount);
        if (UndoBtn.Owner.ActiveSelf && !isRestoring) Guides.ShowUndoGuide();
    }

    protected override void Replay()
    {
        // A prop that was paid for meanwhile is finishing the level behind the question.
        if (HasFinished || Auto.IsAssembling || AutoFinish.IsPaying) return;
        foreach (var strip in strips) strip.OnReplay();
        base.Replay();
    }

    protected override void CheckFinish(bool onStartCall)
    {
        // The start call skips what belongs to a real placement: the report to Timed, the saved
        // time and the strips' OnPiecePlaced.
        var group = Tray.Current!;
        if (!onStartCall) Timed.OnPiecePlaced();
        if (group.Left == 0) CompleteGroup(group);
        if (Tray.FirstOpen < 0)
        {
            // The time is saved here and not in FinishLevel, so a level found complete at the
            // start does not record one.
            if (!onStartCall) Stopwatch.SaveNormalTime(gotoBackground: false);
            FinishLevel();
        }

        // Runs after FinishLevel, so that the strips get the final value of HasFinished.
        foreach (var strip in onStartCall ? [] : strips) strip.OnPiecePlaced(HasFinished);
        if (group.Left > 0)
        {
            Guides.OnPieceChecked();
            OnViewSettled();
        }

        // Raised last, so listeners see the group completed and the strips up to date.
        PiecePlaced.Raise();
    }

    protected override void ShowFinishedLook() => Ending.ShowFinishedLook();

    private void PrepareTray()
    {
        // Pieces that depend on another part start locked, with a caption made from that part's
        // name.
        foreach (var piece in Tray.Pieces.Where(piece => piece.WaitsFor is not null))
        {
            piece.SetLocked(true, PuzzleComponent.CaptionOf(piece.WaitsFor!));
        }

        var city = PlayerDataManager.Instance.GetPuzzleCityByLevelName(Puzzle.CurrentLevel);
        Tray.Arrange(pieces => TrayOrder.Sort(pieces, isMixed: city is not (City.Brenvale3D or City.Kyoto)));
    }

    /// <summary>Restored pieces show the undo button only until the stored counts replace theirs, so they start no hint.</summary>
    private void RestoreProgress()
    {
        isRestoring = true;
        Puzzle.Progress.Restore();
        Timed.Restore();
        Puzzle.Shields.Load();
        isRestoring = false;
    }

    private void FinishLevel()
    {
        // Set first, so that whatever the next calls set off already finds the level finished.
        HasFinished = true;
        Timed.SendLevelReportData();
        Clock.Stop();
        foreach (var strip in strips) strip.OnLastPiece();
        Puzzle.Finish();
    }

    private void OnViewSettled()
    {
        foreach (var strip in strips) strip.OnViewSettled();
    }
}
