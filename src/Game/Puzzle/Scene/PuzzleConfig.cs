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
    public IReadOnlyList<AssemblyController> Slots => slots;

    /// <summary>The piece that is shown as a tip.</summary>
    public SceneObject? TipPiece => Tips.Piece;

    internal TipPlayer Tips { get; }

    private static PuzzleManager Play => PuzzleManager.Instance;

    public void CloseAudio() => show.SetSounds(false);

    public void ShowFinishedModel()
    {
        PuzzleObj.SetActive(false);
        show.Show();
    }

    public void OnKitStateChanged(FinishPanelModelState obj)
    {
        if (obj == FinishPanelModelState.None) return;
        if (obj == FinishPanelModelState.Operation) ShowAssembledModel();
        else ShowFinishedModel();
        if (obj == FinishPanelModelState.AutoShow) show.Play();
        else show.Stop(keepsTimelines: obj == FinishPanelModelState.ManualShow && Play.CurrentLevel == BattleOfTfa);
    }

    public void PlayTimelineOf(PuzzleName puzzleName)
    {
        if (puzzleName == DragonSlaying) show.PlayMainTimeline();
    }

    /// <summary>Ends the tips and fades over to the show.</summary>
    public void OnFinish()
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
    public AssemblyController? FindOpenSlot(string asName = "") =>
        slots.Find(slot => (asName == "" || slot.Name == asName) && IsOpen(slot) && slot.IsSeenFrom(Play.CurrentDirect));

    /// <summary>The open slot of the piece that the star challenge shows.</summary>
    public AssemblyController? FindSlotOfTip() =>
        TipPiece == null ? null : slots.Find(slot => slot.ItemObj == TipPiece && IsOpen(slot));

    public AssemblyController? FindSlot(string name) => slots.Find(slot => slot.Name == name);

    /// <summary>How many pieces wait for that of a slot, directly or through others.</summary>
    public int CountWaiting(string slotName)
    {
        var reached = new HashSet<SceneObject?> { FindSlot(slotName).OrNone()?.ItemObj };
        while (slots.Count(slot => slot.HideObjList.Exists(reached.Contains) && reached.Add(slot.ItemObj)) > 0) { }
        return reached.Count - 1;
    }

    /// <summary>Says whether a slot's piece can be taken from the tray.</summary>
    public void SetAvailable(string slotName, bool isAvailable)
    {
        foreach (var slot in slots.Where(slot => slot.Name == slotName)) slot.IsAvailable = isAvailable;
    }

    protected override void OnCreated()
    {
        PuzzleObj.SetActive(false);
        NamedObjects.Prepare(this);
        slots = Owner.GetAllBelow<AssemblyController>(true);
        (show, unsupported) = (new ModelShow(this, PuzzleEffectObj), new UnsupportedPieces(slots));
        PuzzleObj.GetAllBelow<MeshRenderer>(withInactive: true).ForEach(mesh => mesh.UsesLightProbes = false);
        foreach (var logo in PuzzleObj.WithDescendants().Where(item => item.Name.Contains("Logo"))) logo.SetActive(false);
        if (CurrentCameraController.OrNone()?.CameraCam.OrNone() is { } camera)
        {
            camera.Mask &= ~Layers.Mask("UI");
            camera.CachesStillScene = true;
        }

        show.Hide();
        if (SceneKind.IsPlay) Play.Use(CurrentCameraController);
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
        if (Play.Kind.ShowsNextPiece) slot.Refresh();
        return slot.Owner.IsActive && slot.IsAvailable && !slot.IsShielded();
    }

    private void StartPlay()
    {
        if (Play.ShowsFinish()) FadeToShow();
        else PuzzleObj.SetActive(true);
        this.Listen(Play.FinishChanged, OnFinish);
        this.Listen(Play.FinishCovered, ShowFinishedModel);
        this.Listen(Play.ReplayCovered, ResetData);
        this.Listen(Play.KitStateChanged, OnKitStateChanged);
        Resources.Load<SceneObject>("prefab/Puzzle/LevelEffects").OrNone()?.Copy();
        Resources.Load<SceneObject>("prefab/Puzzle/Workbench").OrNone()?.Copy();
        if (Play.IsBigKit) KitFootprints.Add(slots);
        else this.Listen(Play.PieceChanged, _ => unsupported.Refresh());
        Play.Enter(this);
        PlayTimelineOf(Play.CurrentLevel);
    }

    /// <summary>A kit that was opened finished has no piece in its place yet.</summary>
    private void ShowAssembledModel()
    {
        PuzzleObj.SetActive(true);
        show.Hide();
        foreach (var stage in PuzzleObj.GetAllBelow<PuzzleComponentController>()) stage.Refresh();
        if (!Play.IsFinished) return;
        foreach (var slot in slots.Where(slot => !slot.IsFilled)) slot.PlaceAtOnce();
    }

    private void FadeToShow() => UIManager.Instance.ShowUI(GameState.SwitchUI)?.Get<SwitchPanel>()?.InitData(
        SwitchStatus.Switch_PuzzleFinish, FadeInColor, FadeOutColor, FadeInTime, FadeOutTime, Delay, EaseIn, EaseOut);
}
