namespace Brenvale.Game.Puzzle;

/// <summary>What a feature wants of a level. The defaults are those of an ordinary level.</summary>
public sealed record PlayOptions
{
    /// <summary>How the level is played; null for the way that is its own.</summary>
    public PlayKind? Kind { get; init; }

    /// <summary>The countdown of a level against the clock; null for the time that its activity gives it.</summary>
    public float? Seconds { get; init; }

    /// <summary>Opens a screen when the level is left; null for the one from which it is started.</summary>
    public Action? LeadsTo { get; init; }

    /// <summary>Begins from the first piece, although the level is finished.</summary>
    public bool IsReplay { get; init; }

    /// <summary>Only shows the finished model.</summary>
    public bool IsPreview { get; init; }

    /// <summary>The level is started from the detail screen of its kit.</summary>
    public bool IsFromKitInfo { get; init; }
}
