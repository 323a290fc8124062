using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>Moves the board of a big kit under the pointer.</summary>
public sealed class KitBoard : LevelScreenPart<kitBattlePanel>
{
    private const float StartPixels = 5;
    private const float CentreSeconds = 0.5f;

    // The board's share of the free room.
    private const float Width = 0.94f;

    // Smaller slots would be hard to hit.
    private const float LargestView = 1.8f;

    private Vector2? lastPoint;
    private bool isMoving;
    private Motion? centring;

    /// <summary>The player can move the board: it is being built, or looked at as it was built.</summary>
    public bool IsMovable => !Screen.Held.IsBusy && (!Screen.HasFinished || Screen.OnFinish.ModelState == FinishPanelModelState.Operation);

    /// <summary>Brings a slot into the middle of the view.</summary>
    public void MoveCameraToCenter(AssemblyController? slot)
    {
        var camera = Puzzle.CameraControl;
        if (slot == null || camera == null) return;
        centring?.Kill();
        centring = Animate.Position(camera.Owner, camera.GetCameraPosition(slot.Owner.Position, new Vector2(0.5f)), CentreSeconds);
    }

    /// <summary>Puts the board into the middle of the free room, and shows more of it where the window is narrow.</summary>
    public void Frame()
    {
        if (Puzzle.CameraControl.OrNone()?.CameraCam.OrNone() is not { } view) return;
        var (room, corners) = (Rect!.ScreenArea, ModelBounds.Corners(Puzzle.Scene!.PuzzleObj).ToList());
        view.OrthographicSize *= Math.Clamp(AreaOf(corners, view).Width / (room.Width * Width), 1, LargestView);
        Puzzle.CameraControl!.MoveCamera(room.Centre - AreaOf(corners, view).Centre);
    }

    protected override void OnStart()
    {
        this.Listen(Puzzle.Turning, StopCentring);
        this.Listen(Puzzle.FinishCovered, StopCentring);
    }

    protected override void OnLateFrame()
    {
        var input = InputState.Current;
        if (input.IsDown() && !PointerEvents.Current.IsOverUi()) (lastPoint, isMoving) = (input.Pointer, false);
        if (lastPoint is not { } last) return;
        if (!input.IsHeld() || !IsMovable || Screen.Guide.CheckGuideMove())
        {
            lastPoint = null;
            return;
        }

        isMoving |= Vector2.Distance(last, input.Pointer) >= StartPixels;
        if (!isMoving || Puzzle.CameraControl == null) return;
        StopCentring();
        Puzzle.CameraControl.MoveCamera(input.Pointer - last);
        lastPoint = input.Pointer;
    }

    private static Box2 AreaOf(IEnumerable<Vector3> corners, Camera view) =>
        corners.Select(corner => new Box2(view.WorldToScreen(corner).AsVector2(), default)).Aggregate((all, point) => all.Join(point));

    private void StopCentring() => centring?.Kill();
}
