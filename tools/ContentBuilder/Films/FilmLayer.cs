using System.Numerics;
using Brenvale.ContentBuilder.Models.Recipes;
using Brenvale.ContentBuilder.Pictures;
using Brenvale.Engine;
using SkiaSharp;

namespace Brenvale.ContentBuilder.Films;

/// <summary>
/// A picture that moves through a film. Its values are written as in animations: "0: 0.5; 2: 1 OutBack", or as one that stays.
/// </summary>
internal sealed class FilmLayer
{
    private static readonly Dictionary<string, string> FirstValues =
        new() { ["place"] = "0 0", ["scale"] = "1", ["turn"] = "0", ["alpha"] = "1" };

    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Nearest);
    private readonly Drawing picture;
    private readonly Dictionary<string, ClipTrack> tracks;
    private readonly Lazy<SKImage> image;

    /// <param name="element">Where it is written.</param>
    /// <param name="findPicture">Finds the drawing of a name.</param>
    /// <exception cref="RecipeException">A value can't be read, or there is none of that name.</exception>
    public FilmLayer(Markup element, Func<string, Drawing> findPicture)
    {
        var name = element.Find("picture") ?? throw new RecipeException(element.Place, "a layer needs a picture");
        picture = findPicture(name.Text);
        image = new Lazy<SKImage>(DrawImage);
        tracks = FirstValues.ToDictionary(first => first.Key, first => new ClipTrack { Keys = "0: " + first.Value });
        foreach (var value in element.Values.Where(value => value != name))
        {
            if (!tracks.TryGetValue(value.Name, out var track)) throw new RecipeException(value.Place, $"a layer has no {value.Name}");
            try
            {
                track.Keys = value.Text.Contains(':') ? value.Text : "0: " + value.Text;
            }
            catch (FormatException error)
            {
                throw new RecipeException(value.Place, error.Message);
            }
        }
    }

    /// <summary>True when it looks the same all the time.</summary>
    public bool IsStill => tracks.Values.All(track => track.Length == 0);

    /// <summary>Paints the picture as it is at a time; the canvas has its origin in the middle.</summary>
    public void Paint(SKCanvas canvas, float time)
    {
        var (place, scale, alpha) = (At("place", time), At("scale", time), At("alpha", time).X);
        if (alpha <= 0) return;
        canvas.Save();
        canvas.Translate(place.X, -place.Y);
        canvas.RotateDegrees(-At("turn", time).X);
        canvas.Scale(scale.X, scale.Y);
        canvas.Translate(-picture.Size.X / 2, -picture.Size.Y / 2);
        using var paint = new SKPaint { Color = SKColors.White.WithAlpha((byte)(Math.Min(alpha, 1) * byte.MaxValue)) };
        canvas.DrawImage(image.Value, SKRect.Create(picture.Size.X, picture.Size.Y), Smooth, paint);
        canvas.Restore();
    }

    /// <summary>The picture at its largest scale: to mix its half transparent parts for every frame would take most of the time.</summary>
    private SKImage DrawImage()
    {
        var times = Enumerable.Range(0, (int)(tracks["scale"].Length * FilmPainter.FramesPerSecond) + 2);
        var largest = times.Select(i => Vector4.Abs(At("scale", (float)i / FilmPainter.FramesPerSecond))).Aggregate(Vector4.Max);
        var (width, height) = (SizeOf(picture.Size.X * largest.X), SizeOf(picture.Size.Y * largest.Y));
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        surface.Canvas.Scale(width / picture.Size.X, height / picture.Size.Y);
        picture.Paint(surface.Canvas);
        return surface.Snapshot();

        static int SizeOf(float units) => Math.Max((int)MathF.Ceiling(units * FilmPainter.PixelsPerUnit), 1);
    }

    private Vector4 At(string value, float time) => tracks[value].At(time);
}
