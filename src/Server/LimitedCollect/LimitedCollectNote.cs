using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>What is stored of a player's limited collections.</summary>
internal sealed class LimitedCollectNote
{
    public ByPeriod<LimitedCollectState> Rounds { get; set; } = [];

    /// <summary>For each kind of piece, the player's gains up to which tokens have been paid.</summary>
    public Dictionary<int, long> CountedPieces { get; set; } = [];

    public List<CollectBufferData> Buffs { get; set; } = [];
}
