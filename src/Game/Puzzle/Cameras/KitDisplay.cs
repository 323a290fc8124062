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

    public void Switch(FinishPanelModleState state)
    {
        // For one frame, which holds gestures and orbit off until the new mode is in place.
        camera.modleState = FinishPanelModleState.AutoShow;
        if (state != FinishPanelModleState.None)
        {
            camera.canControl = true;
            camera.autoRotate = false;
            camera.allowPanning = true;
            camera.Orbit.IdleTime = 0;
            if (camera.cameraCam != null) camera.cameraCam.Enabled = state != FinishPanelModleState.AutoShow;
        }

        Stop();
        switching = camera.StartRoutine(Enter(state));
    }

    public void Stop() => camera.StopRoutine(switching);

    private IEnumerator Enter(FinishPanelModleState state)
    {
        camera.StopAssemblyMoves();
        camera.ResetPanning();
        camera.RestPose = camera.StartPose;
        camera.StartPose.ApplyTo(camera.Owner);
        if (camera.camOrigin != null) camera.StartPose.ApplyTo(camera.camOrigin);
        if (state == FinishPanelModleState.ManualShow && firstManualView is { } view) (camera.Orbit.Now, camera.Orbit.Ideal) = view;
        yield return null;
        camera.modleState = state;
        PuzzleManager.Instance.ShowKit(state);
    }
}
