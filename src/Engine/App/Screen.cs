namespace Brenvale.Engine;

/// <summary>The window's size and metrics, in pixels.</summary>
public sealed class Screen(int width, int height)
{
    private const float PhoneDiagonalInches = 5.5f;
    private const float WidestColumn = 3f / 4;

    /// <summary>Raised after the window changed its size.</summary>
    public event Action? Resized;

    public int Width { get; private set; } = width;

    public int Height { get; private set; } = height;

    /// <summary>The width in pixels of the centred column in which panels are laid out: the window's, but at most 3:4.</summary>
    public float ColumnWidth => MathF.Min(Width, Height * WidestColumn);

    /// <summary>Pixels an inch: whatever makes this window a phone, so that no screen takes itself for one of a tablet.</summary>
    public float Density => MathF.Sqrt(ColumnWidth * ColumnWidth + Height * Height) / PhoneDiagonalInches;

    /// <summary>How long a way over the screen is for the player's finger.</summary>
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
