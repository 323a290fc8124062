using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>Where things of the interface are seen: for pictures of the screen, and for effects over a button.</summary>
public static class GetScreenPostionFromUI
{
    private const float SharePictureHeight = 1.25f;

    // Some large phones render below their screen's resolution.
    private static readonly Vector2 iphone7POrIphone6PEorroPos = new(1080, 1920);
    private static readonly Vector2 iphone7OrIsIphone6PAdapter = new(1242, 2208);

    public static bool IsIphone7OrIsIphone6P() =>
        App.Current.Get<Device>().Model is "iPhone7,1" or "iPhone8,2" or "iPhone9,2" or "iPhone9,4";

    /// <summary>Turns a rectangle of the rendering into one of the screen, where the two differ.</summary>
    public static void GetReallyPostion(ref float left, ref float bottom, ref float width, ref float height)
    {
        if (!IsIphone7OrIsIphone6P()) return;
        var scale = iphone7OrIsIphone6PAdapter / iphone7POrIphone6PEorroPos;
        (left, width) = (left * scale.X, width * scale.X);
        (bottom, height) = (bottom * scale.Y, height * scale.Y);
    }

    /// <summary>The pixels that a rectangle covers; false, with nothing in them, without a camera or canvas.</summary>
    public static bool GetScreenPostionPos(
        Camera? camera, UiRect rect, Canvas? canvas, out float left, out float bottom, out float width, out float height)
    {
        left = bottom = width = height = 0;
        if (camera == null || canvas == null) return false;

        var point = camera.WorldToScreen(rect.Owner.Position);
        (left, bottom) = (point.X, point.Y);
        (width, height) = (rect.Width * canvas.ScaleFactor, rect.Height * canvas.ScaleFactor);
        GetReallyPostion(ref left, ref bottom, ref width, ref height);
        (left, bottom) = (left - width / 2, bottom - height / 2);
        return true;
    }

    /// <summary>
    /// The part of the screen that a shared picture shows, above <paramref name="heightBottom"/>: width, height, lower and upper edge.
    /// </summary>
    public static Vector4 GetFinishSharePositon(float heightBottom) =>
        SharePicture(new Vector2(App.Current.Screen.Width, App.Current.Screen.Height), heightBottom);

    /// <summary>The same in canvas units.</summary>
    public static Vector4 GetCanvasSharePostion(Canvas canvas, float heightBottom) =>
        SharePicture(canvas.PixelSize / canvas.ScaleFactor, heightBottom);

    /// <summary>The place of a UI object in a canvas, from the canvas's middle.</summary>
    public static Vector2 GetSreenPosition(SceneObject uiObj, Canvas canvas) => GetSreenPositionUseTransform(uiObj, canvas, canvas.Camera);

    /// <summary>The place in a canvas at which a camera sees an object.</summary>
    public static Vector2 GetSreenPositionUseTransform(SceneObject obj, Canvas canvas, Camera? camera)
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
