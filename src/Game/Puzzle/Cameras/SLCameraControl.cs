using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Pets;
using Brenvale.Game.Profile;

namespace Brenvale.Game.Puzzle;

/// <summary>
/// The camera of every scene that shows a model. In a level it is orthographic and turns by quarters until the model is finished;
/// everywhere else the player orbits from the first frame on.
/// </summary>
public sealed class SLCameraControl : OrbitCamera
{
    // The share of its distance by which the camera sinks, so that a visited model stands above the player card.
    private const float CardClearance = 0.1f;
    private readonly CameraResets resets;
    private readonly KitDisplay display;
    private readonly ModelGestures gestures;
    private readonly StageView stage;
    private readonly FinishLook look;
    private float lift;

    public Color PuzzleFinishColor = Color.White;
    public SceneObject? PuzzleObj;
    public SceneObject? PuzzleFinishObj;
    public Vector3 InitIdealPanOffset;

    /// <summary>The assembly view may be zoomed.</summary>
    public bool MayZoom = true;

    /// <summary>The smallest orthographic size of the zoomed view.</summary>
    public float ScaleMinimum = 1;

    /// <summary>A piece is in the hand.</summary>
    public bool HoldsPiece;

    /// <summary>A pinch that starts below this height in pixels does not zoom in.</summary>
    public float LowestZoomStart;

    /// <summary>Blocks gestures while an activity level waits for its clock.</summary>
    public bool IsHeld;

    public FinishPanelModelState ModelState;

    public SLCameraControl()
    {
        resets = new CameraResets(this);
        display = new KitDisplay(this);
        stage = new StageView(this);
        look = new FinishLook(this);
        gestures = new ModelGestures(this, resets);
    }

    internal bool IsBigKit { get; private set; }

    internal override bool IsAssemblyView => !CanControl || IsBigKitIn(FinishPanelModelState.Operation);

    private static PuzzleManager Play => PuzzleManager.Instance;

    private static LevelData? Level => PlayerDataManager.Instance.GetLevelDataById(SceneKind.Level);

    public override void FaceStage(Vector3 pos, Vector3 rotate, SceneObject targetTrans)
    {
        // A stage that is set after the model's finish must not take the show's view away.
        if (CanControl)
        {
            AroundTarget = targetTrans;
            return;
        }

        base.FaceStage(pos, rotate, targetTrans);
        stage.Begin();
    }

    /// <summary>Says between which heights of the window, 0 to 1, the level screen leaves room for the model.</summary>
    public void SetFreeBand(float bottom, float top) => stage.SetFreeBand(bottom, top);

    public void HandleAMagnifyingGlassBtn() => gestures.ZoomIn();

    /// <summary>The pointer is over a control, or a forced guide is open.</summary>
    public bool IsPointerOverUi() => UIManager.Instance.IsOpenPanel(GameState.GuideForcePanel) || PointerEvents.Current.IsOverUi();

    public void OnFinish()
    {
        if (IsBigKit) SwitchFinishPanelModelState(FinishPanelModelState.AutoShow);
        (AutoRotates, Orbit.IdleTime, CanControl) = (false, 0, true);
        ShowFinishedModel();
    }

    public override void ShowFinishedModel()
    {
        base.ShowFinishedModel();
        look.Show(isFinished: true);
        if (!SceneKind.IsPlay || IsBigKit) return;
        lift = look.BannerClearance;
        if (PuzzleFinishObj == null || CameraCam == null || Target == null) return;
        Orbit.StartDistance = TurningFit.DistanceTo(
            PuzzleFinishObj, Target.Position, CameraCam, Orbit.StartAngles.X, usual: Orbit.StartDistance);
        Orbit.Now.Distance = Orbit.Ideal.Distance = Orbit.StartDistance;
    }

    /// <summary>Starts close to the finished model and to its side, and swings out to the usual view.</summary>
    public void SwingOut(float seconds)
    {
        if (IsBigKit) return;
        var rest = Orbit.Ideal;
        Orbit.Jump(rest with { Distance = rest.Distance * 0.62f, Yaw = rest.Yaw - 75, Pitch = rest.Pitch * 0.5f });
        resets.GlideTo(rest, seconds).Ease(Ease.OutCubic).OnStep(() => Orbit.IdleTime = 0).OnDone(() => Orbit.IdleTime = IdleSeconds);
    }

    public void OnReplay()
    {
        display.Stop();
        resets.StopGlide();
        (CanControl, AutoRotates, ModelState) = (false, false, FinishPanelModelState.None);
        StopAssemblyMoves();
        if (CameraCam != null) (CameraCam.IsOrthographic, CameraCam.Enabled) = (true, true);
        StartPose.ApplyTo(Owner);
        look.Show(isFinished: false);
    }

    public void SwitchFinishPanelModelState(FinishPanelModelState finishPanelModelState) => display.Switch(finishPanelModelState);

    /// <summary>Glides back to the start, or only to the angle that <see cref="RememberView"/> has noted.</summary>
    public void GlideBack(bool isOnlyAngle) => ResetWith(() => resets.GlideBack(isOnlyAngle));

    public bool IsTurnedAway() => Yaw != Orbit.StartAngles.Y || Pitch != Orbit.StartAngles.X;

    public bool IsViewChanged() => resets.IsChanged;

    public void RememberView(SceneObject lastTransform) => resets.RememberLast(lastTransform);

    protected override void OnCreated()
    {
        // Before the start pose is taken, to which every view of a finished kit returns.
        if (Level is { Type: (int)LevelType.BigKit } && PuzzleObj != null && CameraCam != null)
            new ModelFit(CameraCam, ModelBounds.Corners(PuzzleObj)).StepBack();
        base.OnCreated();
        MayZoom = Play.CurrentLevel != PuzzleName.Windmill;
        IsHeld = Play.Kind.HasCountdown;
        this.Listen(Play.FinishCovered, OnFinish);
        this.Listen(Play.ReplayCovered, OnReplay);
        this.Listen(Play.ClockHeld, isHeld => IsHeld = isHeld);
        this.Listen(PlayerWorldManager.Instance.AutoRotationChanged, OnAutoRotationChanged);
        var screen = App.Current.Screen;
        this.Listen(screen.Resized, stage.Fit);
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (!SmallHouseManager.Instance.IsSmallHouseSceneNeedLow) InitIdealPanOffset = default;
        Orbit.Now.Pan = InitIdealPanOffset;
        var hasSavedView = SceneKind.IsWorld && PrepareWorldView();
        if (SceneKind.IsBuilding) AutoRotates = false;
        if (SceneKind.IsMyWorld && !TargetOffset.IsNotOffsetLevel(SceneKind.Level)) OffsetTarget();
        if (!hasSavedView && PuzzleFinishObj.OrNone()?.Get<ShowEffectCameraSetting>() is { } setting) setting.ApplyTo(CameraCam);
        var angles = Owner.WorldAngles;
        StartOrbit(Target == null ? Distance : Vector3.Distance(Owner.Position, Target.Position), angles);
        Orbit.Place(PanOffset, lift);
        resets.RememberStart();
        ReadLevel();

        CanControl = SceneKind.IsBuilding || SceneKind.ShowsSmallHouse || SceneKind.IsWorld || SceneKind.IsArena || !GameApp.HasStarted;
        IsHeld &= !CanControl;
        if (CameraCam != null)
            (CameraCam.IsOrthographic, CameraCam.Background) = (!CanControl, CanControl ? PuzzleFinishColor : FinishLook.AssemblyColor);
    }

    protected override void AutoRotate(float seconds)
    {
        Orbit.AutoRotate(seconds);
        Orbit.Place(default, lift);
    }

    protected override void StepOrbit(float seconds)
    {
        if (CountIdleTime(seconds)) AutoRotates = ResumesAutoRotation();
        if (IsBigKit && ModelState != FinishPanelModelState.ManualShow) return;
        Orbit.Ease(seconds);
        if (IsBigKit) display.RecordManualView();
        Orbit.Place(PanOffset, lift);
        resets.RememberLast(Owner);
    }

    private bool ResumesAutoRotation()
    {
        if (IsBigKit && !(SceneKind.IsMyWorld && SceneKind.ShowsSmallHouse)) return false;
        return SceneKind.IsWorld ? PlayerWorldManager.Instance.IsAutoRotation() : !SceneKind.IsBuilding;
    }

    internal bool IsBigKitIn(FinishPanelModelState state) => IsBigKit && ModelState == state;

    /// <summary>True when the player's saved view was taken.</summary>
    private bool PrepareWorldView()
    {
        var (world, visit) = (PlayerWorldManager.Instance, OtherPlayerDataManager.Instance);
        var isCardClosed = visit.IsCloseShare && visit.GetEnterType() == EnterOtherWorldType.Other;
        if (SceneKind.IsOtherWorld && !isCardClosed && Target != null)
            lift = -CardClearance * Vector3.Distance(Owner.Position, Target.Position);
        AutoRotates = world.IsAutoRotation();

        // A view of the own model could show another one from inside.
        if (!SceneKind.IsMyWorld || !world.CustomWorldTransformIsSaved()) return false;
        (Owner.LocalPosition, Owner.Rotation) = (world.GetCustomWorldTransformPosition(), world.GetCustomWorldTransformRotation());
        return true;
    }

    private void OffsetTarget()
    {
        if (Target == null || CameraCam == null) return;
        CameraCam.IsOrthographic = false;
        Target = TargetOffset.Raise(Target, CameraCam);
    }

    private void ReadLevel()
    {
        if (Level is not { } level) return;
        (HaveCameraLimitPos, MoveLimits, IsBigKit) = (level.HaveLevelLimitPos, level.LevelLimitPos, level.Type == (int)LevelType.BigKit);
        if (!IsBigKit) return;
        CamOrigin = SeparateOrigin;

        // Outside the play nobody chooses a mode, and the board could not be turned in any other.
        if (!SceneKind.IsPlay) ModelState = FinishPanelModelState.ManualShow;
    }

    private void OnAutoRotationChanged()
    {
        if (SceneKind.IsMyWorld) AutoRotates = PlayerWorldManager.Instance.IsAutoRotation();
    }

    private void OnDrag(Gesture gesture)
    {
        if (Enabled) gestures.OnDrag(gesture);
    }

    private void OnPinch(Gesture gesture)
    {
        if (Enabled) gestures.OnPinch(gesture);
    }

    private void OnTwoFingerDrag(Gesture gesture)
    {
        if (Enabled) gestures.OnTwoFingerDrag(gesture);
    }
}
