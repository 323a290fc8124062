namespace Brenvale.Server;

/// <summary>A player's seconds of one day in the star challenge.</summary>
internal sealed class StarDay
{
    /// <summary>What is left of them.</summary>
    public int Seconds { get; set; }

    public bool HasVipSeconds { get; set; }

    /// <summary>The VIP seconds that the player has not been told of.</summary>
    public int VipNews { get; set; }
}
