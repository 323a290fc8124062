namespace Brenvale.Engine;

/// <summary>The window's size and metrics, in pixels.</summary>
public sealed class Screen(int width, int height)
{
    private const float PhoneDiagonalInches = 5.5f;
    private const float WidestColumn = 3f / 4;

    /// <summary>Raised after the window changed its size.</summary>
    public Signal Resized { get; } = new();

    public int Width { get; private set; } = width;

    public int Height { get; private set; } = height;

    /// <summary>The height in pixels that a notch covers at the top; 0 for none.</summary>
    public int NotchHeight { get; init; }

    /// <summary>The width in pixels of the centred column in which panels are laid out: the window's, but at most 3:4.</summary>
    public float ColumnWidth => MathF.Min(Width, Height * WidestColumn);

    /// <summary>Dots per inch, chosen so that the window always counts as a phone, never as a tablet.</summary>
    public float Density => MathF.Sqrt(ColumnWidth * ColumnWidth + Height * Height) / PhoneDiagonalInches;

    /// <summary>Converts a distance on the screen to a physical length.</summary>
    public float ToCentimetres(float pixels) => pixels / Density * 2.54f;

    /// <summary>Called by the host.</summary>
    public void Resize(int width, int height)
    {
        if (width == Width && height == Height) return;
        Width = width;
        Height = height;
        Resized.Raise();
    }
}
