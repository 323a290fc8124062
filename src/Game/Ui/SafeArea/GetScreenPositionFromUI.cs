using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>Where things of the interface are seen: for pictures of the screen, and for effects over a button.</summary>
public static class GetScreenPositionFromUI
{
    private const float SharePictureHeight = 1.25f;

    /// <summary>
    /// The part of the screen that a shared picture shows, above <paramref name="heightBottom"/>: width, height, lower and upper edge.
    /// </summary>
    public static Vector4 GetFinishSharePosition(float heightBottom) =>
        SharePicture(new Vector2(App.Current.Screen.Width, App.Current.Screen.Height), heightBottom);

    /// <summary>The place of a UI object in a canvas, from the canvas's middle.</summary>
    public static Vector2 GetScreenPosition(SceneObject uiObj, Canvas canvas) =>
        GetScreenPositionUseTransform(uiObj, canvas, canvas.Camera);

    /// <summary>The place in a canvas at which a camera sees an object.</summary>
    public static Vector2 GetScreenPositionUseTransform(SceneObject obj, Canvas canvas, Camera? camera)
    {
        if (camera == null) return Vector2.Zero;
        var point = camera.WorldToScreen(obj.Position);
        return canvas.Rect!.TryScreenToLocal(new Vector2(point.X, point.Y), out var place) ? place : Vector2.Zero;
    }

    private static Vector4 SharePicture(Vector2 screen, float heightBottom)
    {
        var height = screen.X * SharePictureHeight;
        var middle = (screen.Y + heightBottom) / 2;
        var (low, high) = (middle - height / 2, middle + height / 2);
        if (high > screen.Y) (height, high) = (screen.Y - (low > 0 ? low : heightBottom), screen.Y);
        return low < 0 ? new Vector4(screen.X, screen.Y - heightBottom, heightBottom, high) : new Vector4(screen.X, height, low, high);
    }
}
