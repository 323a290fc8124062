using SkiaSharp;

namespace Brenvale.ContentBuilder.Models.Studio;

/// <summary>A picture of a model on nothing: 8-bit RGBA, colours multiplied by their opacity.</summary>
/// <param name="Left">Where its left edge lies, in pixels from the world's origin.</param>
/// <param name="Top">Where its upper edge lies, in pixels down from the world's origin.</param>
internal sealed record Photo(int Width, int Height, int Left, int Top, byte[] Pixels)
{
    public SKImage ToImage() => SKImage.FromPixelCopy(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul), Pixels);
}
