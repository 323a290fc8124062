namespace Brenvale.Server;

/// <summary>What the arena's celebration decides by.</summary>
internal sealed class CelebrationRules
{
    /// <summary>The points for a won battle.</summary>
    public int Won { get; set; }

    /// <summary>The points for a lost battle.</summary>
    public int Lost { get; set; }

    /// <summary>The days after the end in which the extension is sold.</summary>
    public int SaleDays { get; set; }

    /// <summary>The days that the extension adds.</summary>
    public int ExtraDays { get; set; }

    /// <summary>The kits of the arena, the festival and the daily gacha.</summary>
    public List<int> Kits { get; set; } = [];

    public List<CelebrationMark> Marks { get; set; } = [];

    public static CelebrationRules Of(Player player) => player.Rules.On<CelebrationRules>("Celebration");
}
