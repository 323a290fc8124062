namespace Brenvale.Server;

/// <summary>What the limited collection decides by, beside its tables.</summary>
internal sealed class LimitedCollectRules
{
    /// <summary>The crystal that replaces an owned level, by the level's first tag.</summary>
    public Dictionary<int, int> Crystals { get; set; } = [];
}
