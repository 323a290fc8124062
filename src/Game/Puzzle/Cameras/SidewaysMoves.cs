using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>Moves a gesture camera parallel to the screen.</summary>
public static class SidewaysMoves
{
    /// <summary>Moves the camera in its own plane, within its limits. With one finger the model follows the finger exactly.</summary>
    public static void MoveCamera(this OrbitCamera camera, Vector2 movePosition, float speedX, float speedY, bool OneFinger)
    {
        if (camera.CameraCam.OrNone() is not { } view || camera.Turn.IsRunning || (OneFinger && !camera.IsAssemblyView)) return;
        var way = movePosition * (OneFinger ? new Vector2(UnitsPerPixel(camera, view)) : Speeds(view, new Vector2(speedX, speedY)));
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

    private static Vector2 Speeds(Camera view, Vector2 speeds) =>
        view.IsOrthographic ? speeds : speeds / view.TargetSize * view.FieldOfView * OrbitInput.PanScale;

    private static float UnitsPerPixel(OrbitCamera camera, Camera view)
    {
        var depth = camera.Target == null ? camera.Distance : view.WorldToViewport(camera.Target.Position).Z;
        return Vector3.Distance(view.ScreenToWorld(new Vector3(0, 0, depth)), view.ScreenToWorld(new Vector3(0, 1, depth)));
    }
}
