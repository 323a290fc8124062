using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>Moves the board of a big kit under the pointer.</summary>
public sealed class KitBoard : LevelScreenPart<kitBattlePanel>
{
    private const float StartPixels = 5;
    private const float CentreSeconds = 0.5f;
    private Vector2? lastPoint;
    private bool isMoving;
    private Motion? centring;

    /// <summary>The player can move the board: it is being built, or looked at as it was built.</summary>
    public bool IsMovable => !Screen.Held.IsBusy && (!Screen.HasFinished || Screen.onFinish.modleState == FinishPanelModleState.Operation);

    /// <summary>Brings a slot into the middle of the view.</summary>
    public void MoveCameraToCenter(AssemblyController? slot)
    {
        var camera = Puzzle.cameraControl;
        if (slot == null || camera == null) return;
        centring?.Kill();
        centring = Animate.Position(camera.Owner, camera.GetCameraPostion(slot.Owner.Position, new Vector2(0.5f)), CentreSeconds);
    }

    /// <summary>Lifts the board out from under the tray, into the middle of the free room.</summary>
    public void Frame()
    {
        var slots = Puzzle.pzCofig!.assemblyControllerArray;
        if (slots.Count == 0 || Puzzle.cameraControl == null) return;
        var heights = slots.Select(slot => HeldPiece.ScreenPointOf(slot).Y).ToList();
        var way = Rect!.ScreenArea.Centre.Y - (heights.Min() + heights.Max()) / 2;
        Puzzle.cameraControl.MoveCamera(new Vector2(0, way), 0, 0, true);
    }

    protected override void OnStart()
    {
        this.Listen(() => ref Puzzle.OnRotating, StopCentring);
        this.Listen(h => Puzzle.refreshPuzzleFinishShowOrHide += h, h => Puzzle.refreshPuzzleFinishShowOrHide -= h, StopCentring);
    }

    protected override void OnLateFrame()
    {
        var input = InputState.Current;
        if (input.IsDown() && !PointerEvents.Current.IsOverUi()) (lastPoint, isMoving) = (input.Pointer, false);
        if (lastPoint is not { } last) return;
        if (!input.IsHeld() || !IsMovable || Screen.Guide.CheckGuidMove())
        {
            lastPoint = null;
            return;
        }

        isMoving |= Vector2.Distance(last, input.Pointer) >= StartPixels;
        if (!isMoving || Puzzle.cameraControl == null) return;
        StopCentring();
        Puzzle.cameraControl.MoveCamera(input.Pointer - last, 0, 0, true);
        lastPoint = input.Pointer;
    }

    private void StopCentring() => centring?.Kill();
}
