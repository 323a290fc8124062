using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The stored state of a player's limited collection.</summary>
internal sealed class LimitedCollectState
{
    public const string Name = "limited collection";

    /// <summary>Levels whose tokens wait.</summary>
    public List<int> Levels { get; set; } = [];

    /// <summary>For each kind of piece, the player's gains up to which tokens have been paid.</summary>
    public Dictionary<int, long> CountedPieces { get; set; } = [];

    public List<int> Claimed { get; set; } = [];

    public List<CollectBufferData> Buffs { get; set; } = [];

    /// <summary>The round's end, from which its buffs are timed.</summary>
    public DateTimeOffset End { get; set; }

    public static LimitedCollectState Of(Player player) => player.Note<LimitedCollectState>(Name);

    public void Keep(Player player) => player.Keep(Name, this);
}
