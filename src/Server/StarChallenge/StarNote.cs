namespace Brenvale.Server;

/// <summary>What is stored of a player's star challenges, beside the goods.</summary>
internal sealed class StarNote
{
    /// <summary>The floors of each.</summary>
    public ByPeriod<List<StarFloor>> Rounds { get; set; } = [];

    public ByPeriod<StarDay> Days { get; set; } = [];

    /// <summary>The seconds that the running level got last. They stay when the game never took the reply.</summary>
    public int LastGrant { get; set; }

    /// <summary>They came at a login, so the level that a kill had ended has used none of them.</summary>
    public bool IsLastGrantUnused { get; set; }
}
