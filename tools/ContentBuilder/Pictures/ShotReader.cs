using System.Numerics;
using Brenvale.ContentBuilder.Models;
using Brenvale.ContentBuilder.Models.Files;
using Brenvale.ContentBuilder.Models.Geometry;
using Brenvale.ContentBuilder.Models.Light;
using Brenvale.ContentBuilder.Models.Recipes;
using Brenvale.ContentBuilder.Models.Studio;
using SkiaSharp;

namespace Brenvale.ContentBuilder.Pictures;

/// <summary>
/// Pictures of models: a .shot file is a recipe like any other, with the camera's values in its first line. Inside it,
/// &lt;model name="Windmill"/&gt; puts in a model or level.
/// </summary>
internal static class ShotReader
{
    public const string Extension = ".shot";

    /// <summary>Pixels of a photo for each canvas unit: sharp in a window 1080 pixels wide.</summary>
    public const float Fineness = 1.5f;

    public static bool IsShot(string file) => file.EndsWith(Extension, StringComparison.Ordinal);

    /// <exception cref="RecipeException">Something in it can't be built.</exception>
    public static Drawing Read(string contentFolder, string file)
    {
        var root = Cookbook.Open(contentFolder, file);
        var values = new Attributes(root, new Scope(), new Random(1));
        var (pitch, yaw, size) = (values.Number("pitch", 18), values.Number("yaw", -28), values.Number("size", 256));
        var (hasShadow, gray) = (values.Text("shadow") != "false", values.Text("gray", "false"));
        Vector2? foot = values.Text("footX") is null ? null : new Vector2(values.Number("footX", 0), values.Number("footY", 0));
        values.ExpectAllRead();

        var whole = new[] { RecipeFiles.Follow(contentFolder, file) }.Merge();
        if (whole.IsEmpty) throw new RecipeException(root.Place, "there is nothing to take a picture of");
        var (view, around) = (Fit(whole, View.From(pitch, yaw, 1), size), whole.ToTree());
        var lit = LightBaker.Bake(SeenParts.Of(whole, view), around);
        var drawing = ToDrawing(DrawingReader.NameOf(file), new Camera(lit, view, Surfaces.Find, around).Take(hasShadow: hasShadow));
        return gray == "only" ? drawing.ToGray() with { Name = drawing.Name } : drawing with { HasGray = gray == "true", Foot = foot };
    }

    /// <summary>Takes a picture whose longer side has a size in canvas units.</summary>
    public static Drawing Take(string name, Solid model, View view, float size, bool hasShadow) =>
        ToDrawing(name, new Camera(model, Fit(model, view, size), Surfaces.Find).Take(hasShadow: hasShadow));

    /// <summary>A photo with <see cref="Fineness"/> pixels a canvas unit.</summary>
    public static Drawing ToDrawing(string name, Photo photo)
    {
        var image = photo.ToImage();
        var size = new Vector2(photo.Width, photo.Height) / Fineness;
        var sampling = new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear);
        var area = new SKRect(0, 0, size.X, size.Y);
        return new Drawing(name, size, Vector4.Zero, new Vector2(0.5f), false, canvas => canvas.DrawImage(image, area, sampling))
        {
            IsPhoto = true,
        };
    }

    private static View Fit(Solid model, View view, float size)
    {
        var seen = model.Corners.Select(corner => view.Project(corner.Position)).ToList();
        var width = MathF.Max(seen.Max(place => place.X) - seen.Min(place => place.X),
            seen.Max(place => place.Y) - seen.Min(place => place.Y));
        return view with { PixelsPerUnit = size * Fineness / width };
    }
}
