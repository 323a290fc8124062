using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>What the festival decides by, beside its tables.</summary>
internal sealed class FestivalRules
{
    /// <summary>How long the first tab is open, from the start of the festival.</summary>
    public int FirstTabDays { get; set; } = 14;

    /// <summary>One for each day on which the player comes.</summary>
    public List<CBagItem> DailyGifts { get; set; } = [];

    public int TasksPerRound { get; set; } = 5;

    /// <summary>Goods of which nobody needs a second one, with what is given instead.</summary>
    public Dictionary<int, CBagItem> Replacements { get; set; } = [];

    public static FestivalRules Of(Player player) => player.Rules.On<FestivalRules>("Festival");
}
