namespace Brenvale.Server;

/// <summary>The stored state of a player's star challenge.</summary>
internal sealed class StarState
{
    public List<StarFloor> Floors { get; set; } = [];

    /// <summary>The day for which the seconds were given.</summary>
    public int Day { get; set; }

    /// <summary>What is left of the seconds that end with the day.</summary>
    public int Seconds { get; set; }

    public bool HasVipSeconds { get; set; }

    /// <summary>The VIP seconds that the player has not been told of.</summary>
    public int VipNews { get; set; }

    /// <summary>The seconds that the running level got last. They stay when the game never took the reply.</summary>
    public int LastGrant { get; set; }

    /// <summary>They came at a login, so the level that a kill had ended has used none of them.</summary>
    public bool IsLastGrantUnused { get; set; }
}
