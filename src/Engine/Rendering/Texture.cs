using System.Numerics;

namespace Brenvale.Engine;

/// <summary>
/// A picture that can be drawn. Its pixels (8-bit RGBA, rows from the top) stay in memory only while somebody needs them.
/// </summary>
public class Texture : EngineObject
{
    // The pixel step of the alpha mask that is kept for hit tests.
    private const int Coarseness = 4;
    private bool repeats;
    private byte[]? opacity;

    public Texture(int width, int height, byte[]? pixels = null) => (Width, Height, Pixels) = (width, height, pixels);

    public int Width { get; }

    public int Height { get; }

    [NotStored]
    public virtual byte[]? Pixels { get; set; }

    /// <summary>Is incremented by every change of the pixels, so that the window knows when to upload them again.</summary>
    public int Version { get; private set; }

    /// <summary>Wraps at its edges.</summary>
    public bool Repeats
    {
        get => repeats;
        set
        {
            if (repeats == value) return;
            repeats = value;
            MarkChanged();
        }
    }

    /// <summary>Uses point filtering instead of bilinear.</summary>
    public bool IsSharp { get; init; }

    /// <summary>Uses mipmaps, for detailed pictures that are also shown at less than half their size.</summary>
    public bool HasMipmaps { get; init; }

    /// <summary>The colours are already premultiplied, which saves that work at the upload.</summary>
    public bool IsPremultiplied { get; init; }

    /// <summary>Releases the pixels once the graphics card has them: for pictures that are only shown.</summary>
    public bool IsOnlyShown { get; init; }

    internal GpuItem? Gpu { get; set; }

    /// <summary>How many pixels a row really has: pictures may be finer or coarser than they count.</summary>
    internal virtual int PixelWidth => Width;

    internal virtual int PixelHeight => Height;

    /// <summary>True while the pixels are in memory.</summary>
    internal virtual bool HasPixels => Pixels is not null;

    private int CoarseWidth => (Width + Coarseness - 1) / Coarseness;

    public void MarkChanged() => Version++;

    /// <summary>The opacity at a point, 0 to 1 from the upper left corner; what a camera draws counts as solid.</summary>
    public float AlphaAt(Vector2 point)
    {
        var x = Math.Clamp((int)(point.X * Width), 0, Width - 1);
        var y = Math.Clamp((int)(point.Y * Height), 0, Height - 1);
        if (opacity is not null && !HasPixels) return opacity[y / Coarseness * CoarseWidth + x / Coarseness] / 255f;
        return Pixels is { } pixels ? OpacityOf(pixels, PixelWidth, PixelHeight, x, y) / 255f : 1;
    }

    /// <summary>Lets the pixels be made in the background; true once they are ready.</summary>
    internal virtual bool Prepare() => true;

    /// <summary>Releases the pixels, all but their opacity, which touches are tested against.</summary>
    internal void ForgetPixels()
    {
        if (Pixels is not { } pixels) return;
        KeepOpacity(pixels, PixelWidth, PixelHeight);
        Pixels = null;
    }

    /// <summary>Makes the mask that stays when the pixels are released.</summary>
    protected void KeepOpacity(byte[] pixels, int pixelWidth, int pixelHeight)
    {
        if (opacity is not null) return;
        var mask = new byte[CoarseWidth * ((Height + Coarseness - 1) / Coarseness)];
        for (var i = 0; i < mask.Length; i++)
        {
            mask[i] = OpacityOf(pixels, pixelWidth, pixelHeight, i % CoarseWidth * Coarseness, i / CoarseWidth * Coarseness);
        }

        opacity = mask;
    }

    private byte OpacityOf(byte[] pixels, int pixelWidth, int pixelHeight, int x, int y) =>
        pixels[(y * pixelHeight / Height * pixelWidth + x * pixelWidth / Width) * 4 + 3];

    public virtual void Destroy()
    {
        IsDestroyed = true;
        Gpu?.Release();
    }
}
