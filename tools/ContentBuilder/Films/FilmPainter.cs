using SkiaSharp;

namespace Brenvale.ContentBuilder.Films;

/// <summary>Paints the frames of a film. What stands still behind everything that moves is painted only once.</summary>
internal sealed class FilmPainter : IDisposable
{
    public const int Width = 540;
    public const int Height = 960;
    public const int FramesPerSecond = 20;
    public const float PixelsPerUnit = Width / 720f;
    private readonly SKBitmap backdrop;
    private readonly List<FilmLayer> moving;

    public FilmPainter(List<FilmLayer> layers)
    {
        var stillCount = layers.TakeWhile(layer => layer.IsStill).Count();
        moving = layers[stillCount..];
        backdrop = new SKBitmap(Width, Height, SKColorType.Rgba8888, SKAlphaType.Opaque);
        backdrop.Erase(SKColors.Black);
        Paint(backdrop, layers[..stillCount], 0);
    }

    /// <summary>The frame at a time, in seconds from the beginning.</summary>
    public SKBitmap Paint(float time)
    {
        var frame = backdrop.Copy();
        Paint(frame, moving, time);
        return frame;
    }

    public void Dispose() => backdrop.Dispose();

    private static void Paint(SKBitmap frame, List<FilmLayer> layers, float time)
    {
        using var canvas = new SKCanvas(frame);
        canvas.Translate(Width / 2f, Height / 2f);
        canvas.Scale(PixelsPerUnit);
        foreach (var layer in layers) layer.Paint(canvas, time);
    }
}
