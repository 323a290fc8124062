using System.Numerics;

namespace Brenvale.Game.Puzzle;

/// <summary>Keeps the stage that is being assembled inside the part of the window that the level screen leaves free.</summary>
internal sealed class StageView(SLCameraControl camera)
{
    private (Pose Pose, float Size)? stageView;
    private Vector2 freeBand = new(0.27f, 0.87f);

    /// <summary>Takes the camera's present view as the one that the stage asks for.</summary>
    public void Begin()
    {
        stageView = (camera.RestPose, camera.Zoom.NormalSize);
        Fit();
    }

    public void SetFreeBand(float bottom, float top)
    {
        if (top - bottom < 0.1f || freeBand == new Vector2(bottom, top)) return;
        freeBand = new Vector2(bottom, top);
        Fit();
    }

    public void Fit()
    {
        if (stageView is not var (pose, size) || camera.CanControl || camera.IsBigKit) return;
        if (camera.CameraCam == null || camera.AroundTarget == null) return;
        camera.StopAssemblyMoves();
        (pose, size) = StageFraming.Fit(pose, size, camera.AroundTarget, camera.CameraCam.Aspect, freeBand);
        camera.RestPose = pose.TurnedAround(camera.AroundTarget.Position, 90 * (int)PuzzleManager.Instance.CurrentDirect);
        camera.RestPose.ApplyTo(camera.Owner);
        camera.CameraCam.OrthographicSize = camera.Zoom.NormalSize = size;
    }
}
