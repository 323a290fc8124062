/*
 * Turns drags, pinches and two-finger drags into changes of the camera's orbit, assembly zoom or
 * pan. Each handler first returns when the camera's state locks the gesture out. An orbit pinch or
 * a pan also pauses one-finger drags through the shared input, so OnDrag ignores movement for the
 * next quarter second.
 */
using Brenvale.Engine;
using Brenvale.Game.Pets;

namespace Brenvale.Game.Puzzle;

/// <summary>What drags and pinches do to the camera of a model.</summary>
internal sealed class ModelGestures(SLCameraControl camera, CameraResets resets)
{
    private const float PinchScale = 0.02f / 5;

    private AssemblyZoom Zoom => camera.Zoom;

    private bool IsLocked => camera.IsHeld || ComBosPuzzleManager.Instance.IsGuide;

    private bool AreTwoFingersLocked => IsLocked || (SceneKind.IsBuilding && camera.IsPointerOverUi());

    private bool CanZoom =>
        camera.MayZoom && !camera.IsBigKit && camera.CameraCam != null && camera.CameraCam.IsOrthographic;

    /// <summary>
    /// With a normal size of 6, a distance of 10 and a MinDistance of 5 this gives 3, unless
    /// ScaleMinimum is larger.
    /// </summary>
    private float SmallestSize => Math.Max(Zoom.NormalSize / camera.Distance * camera.MinDistance, camera.ScaleMinimum);

    public void ZoomIn()
    {
        if (CanZoom) Zoom.ZoomIn(SmallestSize);
    }

    public void OnDrag(Gesture gesture)
    {
        var home = PetHomeManager.Instance;
        if ((SceneKind.IsBuilding || SceneKind.IsOtherWorld) && (camera.IsPointerOverUi() || home.IsMoveBtnDown)) return;
        if (IsLocked || camera.IsBigKitIn(FinishPanelModelState.AutoShow)) return;
        if (SceneKind.IsBuilding && home.CameraEditModel == PetHomeCameraEditMode.Move) return;
        // AcceptDrag must come first: outside the assembly view it ends auto rotation even for a
        // drag that the pause then discards.
        if (!camera.Input.AcceptDrag(gesture) || camera.Input.AreDragsPaused) return;
        resets.EndGlide();
        camera.Orbit.Drag(gesture.Movement);
    }

    public void OnPinch(Gesture gesture)
    {
        if (AreTwoFingersLocked || camera.IsBigKitIn(FinishPanelModelState.AutoShow)) return;
        var pinch = gesture.GapChange * camera.Distance * PinchScale;
        if (camera.CanControl) ZoomOrbit(pinch);
        if (CanZoom && !camera.HoldsPiece)
        {
            // From the normal view only a positive pinch that starts high enough enters the zoom;
            // otherwise both directions go to Scale.
            if (!Zoom.IsNormal) Zoom.Scale(pinch);
            else if (pinch > 0 && gesture.StartPosition.Y >= camera.LowestZoomStart) Zoom.ZoomIn(SmallestSize);
        }

        resets.RememberLast(camera.Owner);
    }

    public void OnTwoFingerDrag(Gesture gesture)
    {
        if (AreTwoFingersLocked) return;
        if (camera.IsBigKit && camera.ModelState != FinishPanelModelState.None)
        {
            // A big kit in any shown state stops here, and pans only in ManualShow.
            if (camera.ModelState == FinishPanelModelState.ManualShow && camera.AllowPanning) camera.Input.Pan(gesture);
            return;
        }

        if (camera.CanDoubleRefersToMobile)
        {
            camera.Input.Pan(gesture);
            (camera.AutoRotates, camera.Orbit.IdleTime) = (false, 0);
        }

        if (!Zoom.IsZoomed || !Zoom.IsSettled) return;
        Zoom.Move(gesture.Movement);
        if (gesture.Phase == GesturePhase.Started) camera.ZoomMoved.Raise();
    }

    private void ZoomOrbit(float pinch)
    {
        (camera.AutoRotates, camera.Orbit.IdleTime) = (false, 0);
        // The setter clamps the result between MinDistance and MaxDistance.
        camera.IdealDistance -= pinch;
        camera.Input.PauseDrags();
    }
}
