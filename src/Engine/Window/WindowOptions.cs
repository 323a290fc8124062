namespace Brenvale.Engine;

/// <summary>What a window is opened with.</summary>
public sealed record WindowOptions
{
    public string Title { get; init; } = "Brenvale";

    /// <summary>False keeps the window off the screen, for taking pictures.</summary>
    public bool IsVisible { get; init; } = true;

    /// <summary>Smooths edges, with four samples a pixel.</summary>
    public bool IsSmooth { get; init; } = true;

    public bool HasSound { get; init; } = true;
}
