namespace Brenvale.Engine;

/// <summary>The window as the game sees it: a phone held upright.</summary>
public sealed class Screen(int width, int height)
{
    private const float PhoneDiagonalInches = 5.5f;

    /// <summary>Raised after the window changed its size.</summary>
    public event Action? Resized;

    public int Width { get; private set; } = width;

    public int Height { get; private set; } = height;

    /// <summary>Pixels an inch: whatever makes this window a phone, so that no screen takes itself for one of a tablet.</summary>
    public float Density => MathF.Sqrt(Width * Width + Height * Height) / PhoneDiagonalInches;

    /// <summary>How long a way over the screen is for the player's finger.</summary>
    public float ToCentimetres(float pixels) => pixels / Density * 2.54f;

    /// <summary>Called by the host.</summary>
    public void Resize(int width, int height)
    {
        if (width == Width && height == Height) return;
        Width = width;
        Height = height;
        Resized?.Invoke();
    }
}
