using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>
/// The root of a level scene. It switches between the two halves, the assembly with its slots and the finished model's show,
/// and connects them with the play.
/// </summary>
public sealed class PuzzleCofig : Component
{
    private const float GradedFadeSeconds = 0.5f;
    private const PuzzleName DragonSlaying = (PuzzleName)7833;
    private const PuzzleName BattleOfTfa = (PuzzleName)7782;
    private List<AssemblyController> slots = [];
    private List<AssembleItem> kitParts = [];
    private ModelShow show = null!;
    private UnsupportedPieces unsupported = null!;

    public SceneObject puzzleObj = null!;
    public SceneObject puzzleEffectObj = null!;
    public SLCameraControl? currentCameraController;

    // The transition from the assembly to the show.
    public Color fadeInColor;
    public Color fadeOutColor;
    public float fadeInTime = 0.5f;
    public float fadeOutTime = 0.5f;
    public float deley = 0.5f;
    public Ease easeIn = Ease.Linear;
    public Ease easeOut = Ease.Linear;

    /// <summary>Lights of the show that stay off.</summary>
    public List<Light> _hideLightListOnStart = [];

    public PuzzleCofig() => Tips = new TipPlayer(this);

    /// <summary>Every slot, in scene order.</summary>
    public IReadOnlyList<AssemblyController> assemblyControllerArray => slots;

    /// <summary>The piece that is shown as a tip.</summary>
    public SceneObject? TipsObj => Tips.Piece;

    internal TipPlayer Tips { get; }

    private static PuzzleManager Play => PuzzleManager.Instance;

    public void CloseAudio() => show.SetSounds(false);

    public void refreshPuzzleFinishShowAndHide()
    {
        puzzleObj.SetActive(false);
        show.Show();
    }

    public void refreshBigSuiteState(FinishPanelModleState obj)
    {
        if (obj == FinishPanelModleState.None) return;
        if (obj == FinishPanelModleState.Operation) ShowAssembledModel();
        else refreshPuzzleFinishShowAndHide();
        if (obj == FinishPanelModleState.AutoShow) show.Play();
        else show.Stop(keepsTimelines: obj == FinishPanelModleState.ManualShow && Play.currentLevel == BattleOfTfa);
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
        if (Play.Kind.IsGraded) fadeInTime = fadeOutTime = GradedFadeSeconds;
        FadeToShow();
    }

    public void ResetData()
    {
        Tips.Cancel();
        Tips.IsOff = false;
        puzzleObj.SetActive(true);
        show.Stop(keepsTimelines: false);
        show.Hide();
    }

    /// <summary>The first open slot whose piece is well seen from the current facing, of that name if one is given.</summary>
    public AssemblyController? getVisibleAndNoShieldAssembleController(string asName = "") =>
        slots.Find(slot => (asName == "" || slot.Name == asName) && IsOpen(slot) && slot.IsSeenFrom(Play.currentDirect));

    public List<AssemblyController> GetVisibleAssemblyController() => slots.FindAll(slot => slot.Owner.IsActive);

    /// <summary>The open slot of the piece that the star challenge shows.</summary>
    public AssemblyController? GetChallengeStarTipObj() =>
        TipsObj == null ? null : slots.Find(slot => slot.itemObj == TipsObj && IsOpen(slot));

    public AssemblyController? FindSlot(string name) => slots.Find(slot => slot.Name == name);

    /// <summary>Places a piece at once, by the name of its slot.</summary>
    public AssemblyController? SetFinishAssemble(string assembleName)
    {
        var slot = FindSlot(assembleName);
        slot.OrNone()?.HandleAssemblePuzzleFinish();
        return slot;
    }

    /// <summary>Says whether a slot's piece can be taken from the tray.</summary>
    public void SetAssembleFinishState(string assembleName, bool value)
    {
        foreach (var slot in slots.Where(slot => slot.Name == assembleName)) slot.SetPackageFinish(value);
    }

    public AssembleItem? GetASItem(string itemName, AssemblyController? asController)
    {
        var part = kitParts.Find(part => part.Name == itemName);
        part.OrNone()?.SetAsController(asController);
        return part;
    }

    public string GetCurPutDownObjName() => Tips.ExpectedSlot;

    protected override void OnCreated()
    {
        puzzleObj.SetActive(false);
        NamedObjects.Prepare(this);
        (slots, kitParts) = (Owner.GetAllBelow<AssemblyController>(true), Owner.GetAllBelow<AssembleItem>(true));
        (show, unsupported) = (new ModelShow(this, puzzleEffectObj), new UnsupportedPieces(slots));
        Play.SetLightProTOOff(puzzleObj);
        foreach (var logo in puzzleObj.WithDescendants().Where(item => item.Name.Contains("Logo"))) logo.SetActive(false);
        if (currentCameraController.OrNone()?.cameraCam.OrNone() is { } camera)
        {
            camera.Mask &= ~Layers.Mask("UI");
            camera.CachesStillScene = true;
        }

        show.Hide();
        if (SceneKind.IsPlay) Play.setCameraControl(currentCameraController);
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
        if (Play.Kind.ShowsNextPiece) slot.refreshDirection();
        return slot.Owner.IsActive && slot.packageFinish && !slot.isHaveShield();
    }

    private void StartPlay()
    {
        if (Play.GetIsShowFinish()) FadeToShow();
        else puzzleObj.SetActive(true);
        this.Listen(Play.refreshPuzzleFinish, HandlePuzzleFinish);
        this.Listen(Play.refreshPuzzleFinishShowOrHide, refreshPuzzleFinishShowAndHide);
        this.Listen(Play.refreshReplay, ResetData);
        this.Listen(Play.refreshBigSuiteState, refreshBigSuiteState);
        Resources.Load<SceneObject>("prefab/Puzzle/LevelEffects").OrNone()?.Copy();
        Resources.Load<SceneObject>("prefab/Puzzle/Workbench").OrNone()?.Copy();
        if (Play.IsBigKit) KitFootprints.Add(slots);
        else this.Listen(Play.refreshShieldTips, _ => unsupported.Refresh());
        Play.SetPuzzleConfig(this);
        SetTimelineAniStatusWithPuzzle(Play.currentLevel);
    }

    /// <summary>A kit that was opened finished has no piece in its place yet.</summary>
    private void ShowAssembledModel()
    {
        puzzleObj.SetActive(true);
        show.Hide();
        foreach (var stage in puzzleObj.GetAllBelow<PuzzleComponentController>()) stage.refreshCurrentPuzzle();
        if (!Play.isFinishPuzzle) return;
        foreach (var slot in slots.Where(slot => !slot.isAssemblyFinish)) slot.HandleAssemblePuzzleFinish();
    }

    private void FadeToShow() => UIManager.Instance.ShowUI(GameState.SwitchUI)?.Get<SwitchPanel>()?.initData(
        switchStatus.Switch_PuzzleFinish, fadeInColor, fadeOutColor, fadeInTime, fadeOutTime, deley, easeIn, easeOut);
}
