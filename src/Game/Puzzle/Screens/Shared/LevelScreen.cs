using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>
/// What the screens of ordinary levels and of big kits share: the tray, the piece in the hand, tips, help, undo and the way to the
/// finish check. The parts below it ask it what is allowed and tell it what has happened.
/// </summary>
public abstract class LevelScreen : Component, ILevelScreen
{
    // From a drop until the piece stands, and its own sound is over.
    private const float LandingSeconds = 0.3f;
    private bool isStartCheck;

    public PieceTray Tray = null!;
    public HeldPiece Held = null!;
    public TipButton TipBtn = null!;
    public TipBlink Blink = null!;
    public HelpOffer Help = null!;
    public LevelHeader Header = null!;
    public Button CloseBattleBtn = null!;
    public Button ReplayBtn = null!;
    public Button UndoBtn = null!;
    public SceneObject TurnButtons = null!;

    /// <summary>The tray and the buttons above it.</summary>
    public UiRect FinishHide = null!;

    /// <summary>Seconds from a drop to its finish check.</summary>
    public float FinishCheckDelay;

    /// <summary>The level was finished on this screen.</summary>
    public bool HasFinished { get; protected set; }

    /// <summary>False keeps the offer of help away.</summary>
    public virtual bool OffersHelp => true;

    protected static PuzzleManager Puzzle => PuzzleManager.Instance;

    /// <summary>True for a gesture that began neither on the tray nor on a button or dialog.</summary>
    public static bool IsOverModel(Gesture gesture) => gesture.StartObject == null || gesture.StartObject.Rect == null;

    /// <summary>Null once the level is over, too, which the last piece of a combo level ends at once.</summary>
    public static AssemblyController? SlotOf(TrayPiece piece) =>
        Puzzle.Scene.OrNone()?.Slots.FirstOrDefault(slot => PartName.Match(slot.Name, piece.Part));

    public SceneObject? TakeRestored(string assembleName, out int stage)
    {
        var piece = Tray.PieceOf(assembleName);
        stage = piece == null ? -1 : Tray.GroupIndexOf(piece);
        if (piece == null) return null;
        piece.Lift(0);
        piece.Owner.SetActive(false);
        return piece.Owner;
    }

    public void CompleteRestoredGroups()
    {
        foreach (var group in Tray.Groups.Where(group => group.Left == 0 && !group.PuzzleResult))
        {
            Puzzle.Placing.CompleteStage(isRestored: true);
            Tray.Complete(group);
        }
    }

    public void RestoreTrayItem(SceneObject item) => item.Get<TrayPiece>()!.PutBack(HeldPiece.ReturnSeconds);

    /// <summary>Puts a piece into the slot that is selected.</summary>
    public void Place(TrayPiece piece, float checkDelay)
    {
        Puzzle.Placing.Place(piece.Owner);
        Tray.Refresh();
        CheckFinishIn(false, checkDelay);
    }

    /// <summary>Puts a piece from the tray into its own slot, without a flight.</summary>
    public void PlaceAtOnce(TrayPiece piece)
    {
        if (SlotOf(piece).OrNone() is not { } slot) return;
        piece.Lift(0);
        Puzzle.Placing.Select(slot.Owner, slot.Owner.Position);
        Place(piece, 0);
    }

    /// <param name="onStartCall">Marks the one check after saved progress was restored.</param>
    public void CheckFinishIn(bool onStartCall, float waitTime)
    {
        CancelCalls(RunFinishCheck);
        isStartCheck = onStartCall;
        if (waitTime > 0) CallLater(RunFinishCheck, waitTime);
        else RunFinishCheck();
    }

    /// <summary>Releases the held piece as if the finger were lifted.</summary>
    public virtual void DropPiece() => Held.Drop(mayPlace: true);

    /// <summary>Stops the level's clocks or lets them run, where there are any.</summary>
    public virtual void SetClockRunning(bool isCan) { }

    public virtual void TipBtnCallBack() => TipBtn.Buy();

    public virtual void HandleBackStep()
    {
        if (Held.IsBusy || Tray.Current is not { PuzzleResult: false, Left: > 0 }) return;
        Puzzle.Placing.Undo();
        Tray.Refresh();
    }

    /// <summary>A quarter turn by the player.</summary>
    public void Turn(bool isRight)
    {
        if (Held.IsBusy || !MayTurn(isRight)) return;
        Puzzle.Placing.Turn(isLeft: !isRight, isByPlayer: true);
    }

    public abstract void ExitBattleBtnCallBack();

    public virtual void ReplayBtnCallBack() => UIManager.Instance.ShowCommonDialog(CommonDialogEnum.Replay, Replay);

    /// <summary>Whether the held piece may select a slot.</summary>
    public virtual bool MayAim(TrayPiece piece) => true;

    protected internal virtual void OnPicked() => Puzzle.Tips?.Pause();

    protected internal virtual void OnReturned() => Puzzle.Tips?.Continue();

    /// <summary>A tip was paid for; starts it in the scene.</summary>
    protected internal virtual void HandleTip(bool isWatchVideo) => Puzzle.ShowTip(0);

    protected internal virtual void OnTipShown(TrayPiece piece) { }

    protected internal virtual void OnHelpVideoWatched() { }

    /// <summary>The slot that help fills.</summary>
    protected internal virtual AssemblyController? FindHelpTarget() => Puzzle.Scene!.FindOpenSlot("");

    protected internal virtual bool MayTurn(bool isRight) => true;

    protected virtual bool MayPick(TrayPiece piece) => !HasFinished;

    protected virtual void Replay() => Puzzle.Replay();

    protected virtual void ChooseGroup(int index) => Puzzle.Placing.SetStage(index);

    /// <summary>Some piece stands where one beneath it is missing, or none does any more.</summary>
    protected virtual void OnShieldsChanged(int shieldCount) => UndoBtn.Owner.SetActive(shieldCount > 0);

    protected abstract void CheckFinish(bool onStartCall);

    protected abstract void ShowFinishedLook();

    /// <summary>Fills the tray and starts to listen; a level that is only looked at gets no controls.</summary>
    protected void Open()
    {
        Tray.CreateInventoryItem(PlayerDataManager.Instance.GetPackageInfo(Puzzle.CurrentLevel), Puzzle.Loading.Pictures);
        Tray.PieceTaken.Add(OnPieceClick);
        Tray.LabelClicked.Add(OnLabelClicked);
        Header.Init(Tray);
        TipBtn.Init();
        this.Listen(Puzzle.StageChanged, Tray.Refresh);
        this.Listen(Puzzle.ShieldsChanged, OnShieldsChanged);
        this.Listen(Puzzle.FinishCovered, ShowFinishedLook);

        // The scene is gone at once, but the screen is closed only when the next one has loaded.
        this.Listen(Puzzle.LevelLeft, () => Owner.SetActive(false));

        var isPlayed = !Puzzle.ShowsFinish();
        CloseBattleBtn.Owner.SetActive(isPlayed);
        ReplayBtn.Owner.SetActive(isPlayed);
        FinishHide.Owner.SetActive(isPlayed);
        Header.ShowCounter(isPlayed);
    }

    /// <summary>Shows the first group that is not complete, if there is one.</summary>
    protected void SelectFirstOpenGroup()
    {
        var index = Tray.FirstOpen;
        if (index < 0) return;
        Puzzle.Placing.SetStage(index);
        Puzzle.Reports.Start();
    }

    protected void CompleteGroup(PuzzleComponent group)
    {
        if (group.PuzzleResult) return;
        Puzzle.Placing.CompleteStage(isRestored: false);
        Tray.Complete(group);
        UndoBtn.Owner.SetActive(false);

        // The last part is followed by the fanfare for the whole model.
        if (Tray.FirstOpen >= 0) Animate.Call(LandingSeconds, () => LevelSounds.Play("stage"), this);
    }

    protected override void OnFocus(bool hasFocus) => DropPiece();

    private void RunFinishCheck()
    {
        if (!HasFinished && Tray.Current is not null) CheckFinish(isStartCheck);
    }

    private void OnPieceClick(TrayPiece piece)
    {
        if (!Held.IsBusy && MayPick(piece)) Held.Pick(piece);
    }

    private void OnLabelClicked(int index)
    {
        if (!Held.IsBusy) ChooseGroup(index);
    }
}
