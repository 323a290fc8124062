namespace Brenvale.Server;

/// <summary>What the arena keeps of one player.</summary>
internal sealed class ArenaState
{
    /// <summary>The week of the last visit; 0 for who has never fought.</summary>
    public int Week { get; set; }

    /// <summary>The season of that week, from 0.</summary>
    public int Round { get; set; }

    public ByPeriod<ArenaWeekState> Weeks { get; set; } = [];

    public ByPeriod<ArenaSeasonState> Seasons { get; set; } = [];

    public int Honor { get; set; }

    /// <summary>The battles won in a row.</summary>
    public int Streak { get; set; }

    public int Battles { get; set; }

    public int Wins { get; set; }

    /// <summary>The match that waits for its battle.</summary>
    public ArenaMatch? Match { get; set; }

    public List<int> LastOpponents { get; set; } = [];

    /// <summary>The best rank of this season and the last.</summary>
    public int BestRank() =>
        Seasons.Where(season => season.Key <= Round).TakeLast(2).Select(season => season.Value.BestRank).DefaultIfEmpty().Max();
}
