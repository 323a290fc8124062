namespace Brenvale.Engine;

/// <summary>What a host decides before an application starts.</summary>
public sealed record AppOptions
{
    /// <summary>What the player knows the game by: the window's title, the folder of saved pictures.</summary>
    public string Name { get; init; } = "";

    /// <summary>The built content, or null for an application without any.</summary>
    public string? ContentFolder { get; init; }

    /// <summary>The content as it is written, whose changes a debug run shows at once; null when it is not available.</summary>
    public string? SourceFolder { get; init; }

    /// <summary>The program that builds changed content during a debug run.</summary>
    public string? ContentBuilder { get; init; }

    /// <summary>Where settings, saves and downloads live; a fresh temporary folder when null.</summary>
    public string? DataFolder { get; init; }

    /// <summary>Window size in pixels.</summary>
    public int Width { get; init; } = 540;

    public int Height { get; init; } = 960;

    /// <summary>The height in pixels that a notch covers at the window's top; 0 for none.</summary>
    public int NotchHeight { get; init; }

    /// <summary>The calendar; null for one that starts at <see cref="StartTime"/> and moves only with the frames.</summary>
    public TimeProvider? Calendar { get; init; }

    /// <summary>A Monday noon in the machine's time zone unless it is set.</summary>
    public DateTimeOffset StartTime { get; init; } = new DateTimeOffset(new DateTime(2026, 1, 5, 12, 0, 0)).ToUniversalTime();

    /// <summary>Random numbers repeat from run to run when this is given.</summary>
    public int? Seed { get; init; }

    /// <summary>Shows developer tools and reloads changed content.</summary>
    public bool Debug { get; init; }
}
