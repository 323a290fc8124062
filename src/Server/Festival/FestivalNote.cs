using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>What is stored of a player's festivals.</summary>
internal sealed class FestivalNote
{
    public ByPeriod<FestivalState> Rounds { get; set; } = [];

    /// <summary>The levels, heads, frames and cards of all festivals.</summary>
    public List<SpringRewardItemData> Won { get; set; } = [];
}
