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

    public virtual void Destroy() => IsDestroyed = true;
}
