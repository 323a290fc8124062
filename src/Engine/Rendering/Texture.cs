using System.Numerics;

namespace Brenvale.Engine;

/// <summary>A picture that can be drawn. Its pixels (8-bit RGBA, rows from the top) stay in memory only while somebody needs them.</summary>
public class Texture : EngineObject
{
    private bool repeats;

    public Texture(int width, int height, byte[]? pixels = null) => (Width, Height, Pixels) = (width, height, pixels);

    public int Width { get; }

    public int Height { get; }

    [NotStored]
    public virtual byte[]? Pixels { get; set; }

    /// <summary>Grows with every change of the pixels, so that the window knows when to upload them again.</summary>
    public int Version { get; private set; }

    /// <summary>Continues at its edges by starting over.</summary>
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

    /// <summary>Shows its single pixels when enlarged, instead of mixing them.</summary>
    public bool IsSharp { get; init; }

    /// <summary>Keeps smaller copies on the graphics card, for surfaces that are seen from far away.</summary>
    public bool HasMipmaps { get; init; }

    /// <summary>The colours are already multiplied by their opacity, as drawing needs them: spares that work at the upload.</summary>
    public bool IsPremultiplied { get; init; }

    /// <summary>Lets go of the pixels once the graphics card has them: for pictures that are only shown.</summary>
    public bool IsOnlyShown { get; init; }

    internal GpuItem? Gpu { get; set; }

    /// <summary>How many pixels a row really has: pictures may be finer or coarser than they count.</summary>
    internal virtual int PixelWidth => Width;

    internal virtual int PixelHeight => Height;

    public void MarkChanged() => Version++;

    /// <summary>The opacity at a point, 0 to 1 from the upper left corner; a texture without pixels in memory counts as solid.</summary>
    public float AlphaAt(Vector2 point)
    {
        if (Pixels is not { } pixels) return 1;
        var x = Math.Clamp((int)(point.X * PixelWidth), 0, PixelWidth - 1);
        var y = Math.Clamp((int)(point.Y * PixelHeight), 0, PixelHeight - 1);
        return pixels[(y * PixelWidth + x) * 4 + 3] / 255f;
    }

    public virtual void Destroy()
    {
        IsDestroyed = true;
        Gpu?.Release();
    }
}
