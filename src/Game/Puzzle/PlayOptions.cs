namespace Brenvale.Game.Puzzle;

/// <summary>What a feature wants of a level. The defaults are those of an ordinary level.</summary>
public sealed record PlayOptions
{
    public static PlayOptions Ordinary { get; } = new();

    /// <summary>How the level is played; null for the way that is its own.</summary>
    public PlayKind? Kind { get; init; }

    /// <summary>The countdown of a level against the clock; null for the time that its activity gives it.</summary>
    public float? Seconds { get; init; }

    /// <summary>Where the player comes back to; null for the screen from which the level is started.</summary>
    public ReturnScreen? ReturnTo { get; init; }

    /// <summary>Begins from the first piece, although the level is finished.</summary>
    public bool IsReplay { get; init; }

    /// <summary>Only shows the finished model.</summary>
    public bool IsPreview { get; init; }

    /// <summary>The level is started from the detail screen of its kit.</summary>
    public bool IsFromKitInfo { get; init; }
}
