using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>Finds the place in a canvas, counted from its middle, at which something else is seen.</summary>
public static class CanvasPositioningExtensions
{
    /// <summary>Where the main camera, unless another one is given, sees a point of the world.</summary>
    public static Vector3 WorldToCanvasPosition(this Canvas canvas, Vector3 worldPosition, Camera? camera = null) =>
        canvas.ViewportToCanvasPosition((camera.OrNone() ?? Camera.Main!).WorldToViewport(worldPosition));

    /// <summary>Screen points are pixels from the lower left.</summary>
    public static Vector3 ScreenToCanvasPosition(this Canvas canvas, Vector3 screenPosition)
    {
        var screen = App.Current.Screen;
        return canvas.ViewportToCanvasPosition(new Vector3(screenPosition.X / screen.Width, screenPosition.Y / screen.Height, 0));
    }

    /// <summary>Viewport points run 0 to 1 from the lower left.</summary>
    public static Vector3 ViewportToCanvasPosition(this Canvas canvas, Vector3 viewportPosition) =>
        new((viewportPosition.X - 0.5f) * canvas.WindowSize.X, (viewportPosition.Y - 0.5f) * canvas.WindowSize.Y, 0);
}
