using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>Moves a gesture camera parallel to the screen.</summary>
public static class SidewaysMoves
{
    /// <summary>Moves the camera in its own plane, within its limits, so that the model follows the pointer exactly.</summary>
    public static void MoveCamera(this OrbitCamera camera, Vector2 pixels)
    {
        if (camera.CameraCam.OrNone() is not { } view || camera.Turn.IsRunning || !camera.IsAssemblyView) return;
        var way = pixels * UnitsPerPixel(camera, view);
        var place = camera.RestPose.ToLocal(camera.Owner.Position - camera.Owner.Right * way.X - camera.Owner.Up * way.Y);
        if (camera.HaveCameraLimitPos)
        {
            var limits = camera.MoveLimits;
            place.X = Math.Clamp(place.X, Math.Min(limits.X, limits.Y), Math.Max(limits.X, limits.Y));
            place.Y = Math.Clamp(place.Y, Math.Min(limits.Z, limits.W), Math.Max(limits.Z, limits.W));
        }

        camera.Owner.Position = camera.RestPose.ToWorld(place);
    }

    /// <summary>The camera position that shows a point at a place of the viewport.</summary>
    public static Vector3 GetCameraPosition(this OrbitCamera camera, Vector3 targetCurrentCenter, Vector2 screenPosition)
    {
        var depth = camera.CameraCam!.WorldToViewport(targetCurrentCenter).Z;
        return targetCurrentCenter - camera.CameraCam.ViewportToWorld(new Vector3(screenPosition, depth)) + camera.Owner.Position;
    }

    private static float UnitsPerPixel(OrbitCamera camera, Camera view)
    {
        var depth = camera.Target == null ? camera.Distance : view.WorldToViewport(camera.Target.Position).Z;
        return Vector3.Distance(view.ScreenToWorld(new Vector3(0, 0, depth)), view.ScreenToWorld(new Vector3(0, 1, depth)));
    }
}
