using System.Numerics;

namespace Brenvale.Engine;

/// <summary>The triangles of a text. They are built for the very pixels that it covers.</summary>
public abstract partial class TextGraphic
{
    // During a scale animation, glyphs are not rasterised again for every step.
    private const float Tolerance = 1.2f;
    private const float LargestZoom = 4;

    // The camera decides how large a canvas in the scene is seen.
    private const float ScaleInScene = 2;
    private int builtEdition;
    private float canvasScale;
    private float resolution;
    private Vector3 lastPlace;

    /// <summary>
    /// At rest, a text in its own size stands on whole pixels, which keeps its letters crisp; in motion it glides.
    /// </summary>
    internal override Matrix4x4 DrawnPlace
    {
        get
        {
            var place = Owner.ToWorld;
            var isAtRest = place.Translation == lastPlace;
            lastPlace = place.Translation;
            var pixel = UiCamera.WorldHeight / App.Current.Screen.Height;
            if (!isAtRest || place.M12 != 0 || MathF.Abs(place.M11 / pixel - resolution) > 0.001f) return place;

            // The middle of the screen is the origin.
            place.M41 = ToWholePixel(place.M41, pixel, App.Current.Screen.Width);
            place.M42 = ToWholePixel(place.M42, pixel, App.Current.Screen.Height);
            return place;
        }
    }

    private protected override bool IsStale =>
        builtEdition != App.Current.Get<GlyphAtlas>().Edition || resolution < FindResolution();

    /// <summary>The upper left corner of the box in which the lines are placed.</summary>
    private Vector2 UpperLeft => new(Box.Min.X, Box.Max.Y - (Box.Height - Layout.Height) * Alignment.ToParts().Y);

    private List<PlacedGlyph> Glyphs
    {
        get
        {
            var (width, freePartOnLeft) = Room;
            return Layout.Place(width, freePartOnLeft);
        }
    }

    protected override void Build(UiMesh mesh)
    {
        builtEdition = App.Current.Get<GlyphAtlas>().Edition;
        canvasScale = Rect!.Canvas is { Root.IsInScene: false } canvas ? canvas.ScaleFactor : ScaleInScene;
        resolution = FindResolution();
        var outline = DisabledEdge is { } edge && Outline is { Width: > 0 } ? Outline with { Color = edge } : Outline;
        if (Text.Length > 0) App.Current.Get<TextPainter>().Paint(mesh, Glyphs, UpperLeft, Color, outline, resolution);
    }

    private static float ToWholePixel(float place, float pixel, int screenSize)
    {
        var middle = screenSize / 2f;
        return (MathF.Round(place / pixel + middle) - middle) * pixel;
    }

    /// <summary>Pixels for each unit of the text: those of the canvas, and more where the text is shown enlarged.</summary>
    private float FindResolution()
    {
        var place = Owner.ToWorld;
        var seen = new Vector3(place.M21, place.M22, place.M23).Length() * App.Current.Screen.Height / UiCamera.WorldHeight;
        var zoom = seen / canvasScale;
        return zoom <= Tolerance ? canvasScale : canvasScale * MathF.Min(MathF.Ceiling(zoom * 2) / 2, LargestZoom);
    }
}
