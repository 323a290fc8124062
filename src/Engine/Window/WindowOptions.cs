namespace Brenvale.Engine;

/// <summary>What a window is opened with.</summary>
public sealed record WindowOptions
{
    /// <summary>False keeps the window off the screen, for taking pictures.</summary>
    public bool IsVisible { get; init; } = true;

    /// <summary>Shrinks a window that is too tall for its monitor.</summary>
    public bool FitsMonitor { get; init; }

    /// <summary>Smooths edges, with four samples a pixel.</summary>
    public bool IsSmooth { get; init; } = true;

    /// <summary>A PNG that fills the window until the game's first screen is there.</summary>
    public string? Splash { get; init; }

    /// <summary>A PNG for the title bar and the task bar.</summary>
    public string? Icon { get; init; }

    /// <summary>Waits for the display's refresh, and draws few frames while another window has the focus.</summary>
    public bool SavesPower { get; init; }

    /// <inheritdoc cref="Painter.SkipsIncompleteFrames"/>
    public bool SkipsIncompleteFrames { get; init; }

    public bool HasSound { get; init; } = true;

    /// <summary>How often a missing sound device is looked for.</summary>
    public TimeSpan SoundRetryInterval { get; init; } = TimeSpan.FromSeconds(30);

    /// <summary>Says that the system can't draw the window; then the process ends.</summary>
    public Action TellFailure { get; init; } = () => { };
}
