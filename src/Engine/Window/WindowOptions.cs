namespace Brenvale.Engine;

/// <summary>What a window is opened with.</summary>
public sealed record WindowOptions
{
    public string Title { get; init; } = "";

    /// <summary>False keeps the window off the screen, for taking pictures.</summary>
    public bool IsVisible { get; init; } = true;

    /// <summary>Smooths edges, with four samples a pixel.</summary>
    public bool IsSmooth { get; init; } = true;

    /// <summary>Fills the window until the game's first picture is there.</summary>
    public Color Background { get; init; } = new(0.83f, 0.67f, 0.47f);

    public bool HasSound { get; init; } = true;
}
