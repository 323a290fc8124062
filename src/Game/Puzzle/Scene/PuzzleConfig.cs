using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>
/// The root of a level scene. It switches between the two halves, the assembly with its slots and the finished model's show,
/// and connects them with the play.
/// </summary>
public sealed class PuzzleConfig : Component
{
    private const float GradedFadeSeconds = 0.5f;
    private const PuzzleName DragonSlaying = (PuzzleName)7833;
    private const PuzzleName BattleOfTfa = (PuzzleName)7782;
    private List<AssemblyController> slots = [];
    private ModelShow show = null!;
    private UnsupportedPieces unsupported = null!;

    public SceneObject PuzzleObj = null!;
    public SceneObject PuzzleEffectObj = null!;
    public SLCameraControl? CurrentCameraController;

    // The transition from the assembly to the show.
    public Color FadeInColor;
    public Color FadeOutColor;
    public float FadeInTime = 0.5f;
    public float FadeOutTime = 0.5f;
    public float Delay = 0.5f;
    public Ease EaseIn = Ease.Linear;
    public Ease EaseOut = Ease.Linear;

    /// <summary>Lights of the show that stay off.</summary>
    public List<Light> HideLightListOnStart = [];

    public PuzzleConfig() => Tips = new TipPlayer(this);

    /// <summary>Every slot, in scene order.</summary>
    public IReadOnlyList<AssemblyController> AssemblyControllerArray => slots;

    /// <summary>The piece that is shown as a tip.</summary>
    public SceneObject? TipsObj => Tips.Piece;

    internal TipPlayer Tips { get; }

    private static PuzzleManager Play => PuzzleManager.Instance;

    public void CloseAudio() => show.SetSounds(false);

    public void RefreshPuzzleFinishShowAndHide()
    {
        PuzzleObj.SetActive(false);
        show.Show();
    }

    public void RefreshBigSuiteState(FinishPanelModelState obj)
    {
        if (obj == FinishPanelModelState.None) return;
        if (obj == FinishPanelModelState.Operation) ShowAssembledModel();
        else RefreshPuzzleFinishShowAndHide();
        if (obj == FinishPanelModelState.AutoShow) show.Play();
        else show.Stop(keepsTimelines: obj == FinishPanelModelState.ManualShow && Play.CurrentLevel == BattleOfTfa);
    }

    public void SetTimelineAniStatusWithPuzzle(PuzzleName puzzleName)
    {
        if (puzzleName == DragonSlaying) show.PlayMainTimeline();
    }

    /// <summary>Ends the tips and fades over to the show.</summary>
    public void HandlePuzzleFinish()
    {
        Tips.Cancel();
        Tips.IsOff = true;
        if (Play.Kind.IsGraded) FadeInTime = FadeOutTime = GradedFadeSeconds;
        FadeToShow();
    }

    public void ResetData()
    {
        Tips.Cancel();
        Tips.IsOff = false;
        PuzzleObj.SetActive(true);
        show.Stop(keepsTimelines: false);
        show.Hide();
    }

    /// <summary>The first open slot whose piece is well seen from the current facing, of that name if one is given.</summary>
    public AssemblyController? GetVisibleAndNoShieldAssembleController(string asName = "") =>
        slots.Find(slot => (asName == "" || slot.Name == asName) && IsOpen(slot) && slot.IsSeenFrom(Play.CurrentDirect));

    /// <summary>The open slot of the piece that the star challenge shows.</summary>
    public AssemblyController? GetChallengeStarTipObj() =>
        TipsObj == null ? null : slots.Find(slot => slot.ItemObj == TipsObj && IsOpen(slot));

    public AssemblyController? FindSlot(string name) => slots.Find(slot => slot.Name == name);

    /// <summary>Says whether a slot's piece can be taken from the tray.</summary>
    public void SetAvailable(string slotName, bool isAvailable)
    {
        foreach (var slot in slots.Where(slot => slot.Name == slotName)) slot.SetPackageFinish(isAvailable);
    }

    protected override void OnCreated()
    {
        PuzzleObj.SetActive(false);
        NamedObjects.Prepare(this);
        slots = Owner.GetAllBelow<AssemblyController>(true);
        (show, unsupported) = (new ModelShow(this, PuzzleEffectObj), new UnsupportedPieces(slots));
        Play.SetLightProToOff(PuzzleObj);
        foreach (var logo in PuzzleObj.WithDescendants().Where(item => item.Name.Contains("Logo"))) logo.SetActive(false);
        if (CurrentCameraController.OrNone()?.CameraCam.OrNone() is { } camera)
        {
            camera.Mask &= ~Layers.Mask("UI");
            camera.CachesStillScene = true;
        }

        show.Hide();
        if (SceneKind.IsPlay) Play.SetCameraControl(CurrentCameraController);
    }

    protected override void OnStart()
    {
        if (SceneKind.IsPlay) StartPlay();
        else WorldShow.Start(this);
    }

    protected override void OnFrame() => Tips.Step();

    private static bool IsOpen(AssemblyController slot)
    {
        // A level that shows the next piece asks in the middle of a drag, too, when the slots of other pieces are switched off.
        if (Play.Kind.ShowsNextPiece) slot.RefreshDirection();
        return slot.Owner.IsActive && slot.PackageFinish && !slot.IsHaveShield();
    }

    private void StartPlay()
    {
        if (Play.GetIsShowFinish()) FadeToShow();
        else PuzzleObj.SetActive(true);
        this.Listen(Play.FinishChanged, HandlePuzzleFinish);
        this.Listen(Play.RefreshPuzzleFinishShowOrHide, RefreshPuzzleFinishShowAndHide);
        this.Listen(Play.RefreshReplay, ResetData);
        this.Listen(Play.RefreshBigSuiteState, RefreshBigSuiteState);
        Resources.Load<SceneObject>("prefab/Puzzle/LevelEffects").OrNone()?.Copy();
        Resources.Load<SceneObject>("prefab/Puzzle/Workbench").OrNone()?.Copy();
        if (Play.IsBigKit) KitFootprints.Add(slots);
        else this.Listen(Play.RefreshShieldTips, _ => unsupported.Refresh());
        Play.SetPuzzleConfig(this);
        SetTimelineAniStatusWithPuzzle(Play.CurrentLevel);
    }

    /// <summary>A kit that was opened finished has no piece in its place yet.</summary>
    private void ShowAssembledModel()
    {
        PuzzleObj.SetActive(true);
        show.Hide();
        foreach (var stage in PuzzleObj.GetAllBelow<PuzzleComponentController>()) stage.RefreshCurrentPuzzle();
        if (!Play.IsFinishPuzzle) return;
        foreach (var slot in slots.Where(slot => !slot.IsAssemblyFinish)) slot.HandleAssemblePuzzleFinish();
    }

    private void FadeToShow() => UIManager.Instance.ShowUI(GameState.SwitchUI)?.Get<SwitchPanel>()?.InitData(
        SwitchStatus.Switch_PuzzleFinish, FadeInColor, FadeOutColor, FadeInTime, FadeOutTime, Delay, EaseIn, EaseOut);
}
