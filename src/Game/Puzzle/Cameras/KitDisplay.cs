using System.Collections;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>Switches a finished big kit between its three display modes.</summary>
internal sealed class KitDisplay(SLCameraControl camera)
{
    private Routine? switching;
    private (OrbitView Now, OrbitView Ideal)? firstManualView;

    /// <summary>Keeps the first view of the manual show, to which every later one returns.</summary>
    public void RecordManualView() => firstManualView ??= (camera.Orbit.Now, camera.Orbit.Ideal);

    public void Switch(FinishPanelModelState state)
    {
        // For one frame, which holds gestures and orbit off until the new mode is in place.
        camera.ModelState = FinishPanelModelState.AutoShow;
        if (state != FinishPanelModelState.None)
        {
            camera.CanControl = true;
            camera.AutoRotates = false;
            camera.AllowPanning = true;
            camera.Orbit.IdleTime = 0;
            if (camera.CameraCam != null) camera.CameraCam.Enabled = state != FinishPanelModelState.AutoShow;
        }

        Stop();
        switching = camera.StartRoutine(Enter(state));
    }

    public void Stop() => camera.StopRoutine(switching);

    private IEnumerator Enter(FinishPanelModelState state)
    {
        camera.StopAssemblyMoves();
        camera.ResetPanning();
        camera.RestPose = camera.StartPose;
        camera.StartPose.ApplyTo(camera.Owner);
        if (camera.CamOrigin != null) camera.StartPose.ApplyTo(camera.CamOrigin);
        if (state == FinishPanelModelState.ManualShow && firstManualView is { } view) (camera.Orbit.Now, camera.Orbit.Ideal) = view;
        yield return null;
        camera.ModelState = state;
        PuzzleManager.Instance.ShowKit(state);
    }
}
