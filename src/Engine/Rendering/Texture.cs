using System.Numerics;

namespace Brenvale.Engine;

/// <summary>A picture that can be drawn. Its pixels (8-bit RGBA, rows from the top) stay in memory only while somebody needs them.</summary>
public class Texture : EngineObject
{
    public Texture(int width, int height, byte[]? pixels = null) => (Width, Height, Pixels) = (width, height, pixels);

    public int Width { get; }

    public int Height { get; }

    [NotStored]
    public byte[]? Pixels { get; set; }

    /// <summary>Grows with every change of the pixels, so that the window knows when to upload them again.</summary>
    public int Version { get; private set; }

    /// <summary>Continues at its edges by starting over.</summary>
    public bool Repeats { get; set; }

    public void MarkChanged() => Version++;

    /// <summary>The opacity at a point, 0 to 1 from the upper left corner; a texture without pixels in memory counts as solid.</summary>
    public float AlphaAt(Vector2 point)
    {
        if (Pixels is not { } pixels) return 1;
        var x = Math.Clamp((int)(point.X * Width), 0, Width - 1);
        var y = Math.Clamp((int)(point.Y * Height), 0, Height - 1);
        return pixels[(y * Width + x) * 4 + 3] / 255f;
    }

    public virtual void Destroy() => IsDestroyed = true;
}
