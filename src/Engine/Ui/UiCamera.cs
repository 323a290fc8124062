using System.Numerics;

namespace Brenvale.Engine;

/// <summary>
/// The camera that all canvases on the screen are seen through. It shows the same 12.8 world units from bottom to top in every
/// window, so that world positions of UI objects mean the same on every run.
/// </summary>
public sealed class UiCamera : AppPart
{
    public const float WorldHeight = 12.8f;

    // Panels and models stand up to a few thousand canvas units before and behind the canvas.
    private const float Distance = 100;
    private Camera? camera;

    public static Camera Current => App.Current.Get<UiCamera>().Camera;

    public Camera Camera => camera.OrNone() ?? (camera = Make());

    private static Camera Make()
    {
        var eye = new SceneObject("UICamera") { IsKept = true, LocalPosition = new Vector3(0, 0, -Distance) }.Add<Camera>();
        eye.IsOrthographic = true;
        eye.OrthographicSize = WorldHeight / 2;
        eye.Near = 0.1f;
        eye.Far = Distance * 2;
        eye.Depth = 100;
        eye.Clear = ClearMode.DepthOnly;
        eye.SeesScene = false;
        return eye;
    }
}
