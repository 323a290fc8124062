using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Pets;

/// <summary>
/// Moves the camera of a scene in which pieces are placed, and drags the selected piece over the ground. One button switches between
/// turning the camera with a finger and moving it.
/// </summary>
public sealed class BuildOperateUiControl : Component
{
    private const float ApproachShare = 0.05f;
    private const float FramesPerSecond = 60;

    private const float PieceDistance = 105;
    private const float FlagDistance = 100;
    private const float FlyingFlagDistance = 160;
    private const float SelectSeconds = 0.5f;
    private const float DropSeconds = 0.8f;
    private const float TurnBackSeconds = 0.7f;

    private Vector3? grabbed;
    private Vector2 dragOffset;
    private bool wasDragging;

    public SceneObject CameraMoveBtn = null!;
    public SceneObject CameraRotateBtn = null!;

    // Where the camera may look, and where pieces may stand.
    public float MinX = -30;
    public float MaxX = 30;
    public float MinZ = -40;
    public float MaxZ = 40;
    public float MinDecorX = -42;
    public float MaxDecorX = 46;
    public float MinDecorZ = -50;
    public float MaxDecorZ = 50;

    /// <summary>From how far the middle is seen at first.</summary>
    public float StartDistance = 105;

    /// <summary>How far before a point the camera looks, so that it appears above the tray.</summary>
    public float TrayOffset = -22;

    [ReturnsLive]
    private static PlacingScene? Scene => PlacingScene.Current;

    private static PetHomeManager Home => PetHomeManager.Instance;

    [ReturnsLive]
    private static SLCameraControl? View => Scene?.ViewCamera.Get<SLCameraControl>();

    /// <summary>What the camera looks at.</summary>
    [ReturnsLive]
    private static SceneObject? Target => View?.Target.OrNone();

    private static bool IsMoveMode => Home.CameraEditModel == PetHomeCameraEditMode.Move;

    public void SetMoveMode(bool moves)
    {
        Home.CameraEditModel = moves ? PetHomeCameraEditMode.Move : PetHomeCameraEditMode.Rotate;
        CameraMoveBtn.SetActive(moves);
        CameraRotateBtn.SetActive(!moves);
    }

    /// <summary>Without the buttons, a finger turns the camera.</summary>
    public void SetButtonsShown(bool areShown)
    {
        SetMoveMode(areShown && IsMoveMode);
        if (!areShown) CameraRotateBtn.SetActive(false);
    }

    /// <summary>Shows the middle of the ground above the tray.</summary>
    public void ShowMiddle()
    {
        LookAt(Vector3.Zero, SelectSeconds);
        if (View is { } view) view.IdealDistance = StartDistance;
    }

    protected override void OnCreated()
    {
        SetMoveMode(false);
        ShowMiddle();
        this.Listen(Home.ThingTapped, OnTapped);
        if (Scene is { } scene)
            this.Listen(scene.SelectionChanged, OnSelected);
    }

    protected override void OnFrame()
    {
        if (Scene is not { } scene) return;

        var isDragging = scene.Selected is not null && scene.Controls.IsMoving;
        if (isDragging && !wasDragging) dragOffset = OffsetOf(scene);
        if (!isDragging && wasDragging && scene.Selected is { } dropped) LookAt(dropped.Owner.Position, DropSeconds);
        wasDragging = isDragging;
        if (isDragging) DragPiece(scene);
        else if (IsMoveMode) MoveCamera(scene);
    }

    protected override void OnDestroyed()
    {
        Home.CameraEditModel = PetHomeCameraEditMode.Rotate;
        if (Scene is null) return;

        Scene.TakesTaps = false;
        if (View is { } view && view.IsViewChanged()) view.GlideBack(isOnlyAngle: false);
    }

    /// <summary>The finger holds a button beside the piece, so that the piece stays in sight.</summary>
    private static Vector2 OffsetOf(PlacingScene scene) =>
        scene.ViewCamera.WorldToScreen(scene.Selected!.Owner.Position).AsVector2() - InputState.Current.Pointer;

    private void DragPiece(PlacingScene scene)
    {
        var ray = scene.ViewCamera.ScreenRay(InputState.Current.Pointer + dragOffset);
        if (App.Current.Get<Physics>().Cast(ray, mask: Layers.Mask("Ground")) is not { } hit) return;

        var (piece, goal) = (scene.Selected!, Clamp(hit.Point, MinDecorX, MaxDecorX, MinDecorZ, MaxDecorZ));
        var way = goal - piece.Owner.Position;
        var share = Math.Clamp((way.Length() * ApproachShare + ApproachShare * 2) * App.Current.Clock.FrameTime * FramesPerSecond, 0, 1);
        piece.Owner.Position += way * share;
        piece.Current = piece.Current with { Position = piece.Owner.LocalPosition };
        if (Target is { } target) Follow(target, ViewOf(piece.Owner.Position));
    }

    /// <summary>Slowly, since the piece runs on with the camera while the finger rests beside the middle.</summary>
    private static void Follow(SceneObject target, Vector3 goal)
    {
        var share = Vector3.Distance(goal, target.Position) * ApproachShare * App.Current.Clock.FrameTime;
        target.Position = Vector3.Lerp(target.Position, goal, Math.Clamp(share, 0, 1));
    }

    /// <summary>The ground follows the finger that has taken hold of it.</summary>
    private void MoveCamera(PlacingScene scene)
    {
        var input = InputState.Current;
        var canMove = input.IsHeld() && input.TouchCount == 1 && !Home.IsMoveBtnDown;
        if (!canMove || (grabbed is null && PointerEvents.Current.IsOverUi()) || PointOnGround(scene, input.Pointer) is not { } point)
        {
            grabbed = null;
            return;
        }

        grabbed ??= point;
        if (Target is { } target) target.Position = ClampView(target.Position + grabbed.Value - point);
    }

    private static Vector3? PointOnGround(PlacingScene scene, Vector2 pointer)
    {
        var ray = scene.ViewCamera.ScreenRay(pointer);
        return ray.Direction.Y < -0.01f ? ray.At(-ray.Origin.Y / ray.Direction.Y) : null;
    }

    private static Vector3 Clamp(Vector3 point, float left, float right, float front, float back) =>
        point with { X = Math.Clamp(point.X, left, right), Z = Math.Clamp(point.Z, front, back) };

    /// <summary>Where the camera looks to show a piece above the tray.</summary>
    private Vector3 ViewOf(Vector3 piece) => ClampView(new Vector3(piece.X, 0, piece.Z + TrayOffset));

    private Vector3 ClampView(Vector3 point) => Clamp(point, MinX, MaxX, MinZ, MaxZ);

    /// <summary>Looks at a tapped build point, from as far as its furniture needs.</summary>
    private void OnTapped(ColliderEvent tapped)
    {
        if (tapped.EventEnum != ColliderEventEnum.BuildFlag || Home.GetBuildPlaceObj(tapped.EventParam) is not { } place) return;

        LookAt(place.Position, SelectSeconds);
        var furniture = Home.GetFurnitureById(Home.GetUnlockFurniturePointById(tapped.EventParam)?.furnitureId ?? 0);
        View?.IdealDistance = furniture?.CameraDistance
            ?? (PetHomeManager.IsFlyingPoint(tapped.EventParam) ? FlyingFlagDistance : FlagDistance);
    }

    /// <summary>The view is nearer while a piece is placed, unless the player has chosen a distance.</summary>
    private void OnSelected(DecorateObjItem? piece)
    {
        if (piece != null) LookAt(piece.Owner.Position, SelectSeconds);
        var (before, now) = piece != null ? (StartDistance, PieceDistance) : (PieceDistance, StartDistance);
        if (View is { } view && view.IdealDistance == before) view.IdealDistance = now;
    }

    private void LookAt(Vector3 point, float seconds)
    {
        if (Target is { } target) Animate.Position(target, ViewOf(point), seconds);
    }

    private void OnMoveBtnClick() => SetMoveMode(false);

    /// <summary>Whoever has turned the view first gets it back as it was, from as near as now.</summary>
    private void OnRotateBtnClick()
    {
        SetMoveMode(true);
        if (View is not { } view || !view.IsTurnedAway()) return;

        view.RememberView(view.Owner);
        view.GlideBack(isOnlyAngle: true);
        ShowPieceControls(false);
        CallLater(() => ShowPieceControls(true), TurnBackSeconds);
    }

    /// <summary>They would swing about the piece while the camera turns.</summary>
    private static void ShowPieceControls(bool areShown)
    {
        if (Scene is { IsEditing: true } scene) scene.Controls.Owner.SetActive(areShown);
    }
}
