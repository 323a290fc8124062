namespace Brenvale.Engine;

/// <summary>What a window is opened with.</summary>
public sealed record WindowOptions
{
    /// <summary>False keeps the window off the screen, for taking pictures.</summary>
    public bool IsVisible { get; init; } = true;

    /// <summary>Smooths edges, with four samples a pixel.</summary>
    public bool IsSmooth { get; init; } = true;

    /// <summary>A PNG that fills the window until the game's first screen is there.</summary>
    public string? Splash { get; init; }

    public bool HasSound { get; init; } = true;
}
