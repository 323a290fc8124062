namespace Brenvale.Protocol;

/// <summary>The outcome of buying a ticket.</summary>
public sealed class ArenaBuyChallengeCountData
{
    public ArenaResourceData? arenaResource;

    /// <summary>The player's diamonds after the purchase.</summary>
    public int diamond;
}
