namespace Brenvale.Server;

/// <summary>What the arena keeps of one player.</summary>
internal sealed class ArenaState
{
    /// <summary>The week in which the values of this week were won; 0 for who has never fought.</summary>
    public int Week { get; set; }

    /// <summary>The last week that ended early, because the clock was ahead before or is behind now.</summary>
    public int WeekAhead { get; set; }

    /// <summary>The season of that week, from 0, and its number.</summary>
    public int Round { get; set; }

    public int Season { get; set; }

    /// <summary>The season of the last match.</summary>
    public int MatchRound { get; set; }

    public int Honor { get; set; }

    /// <summary>The battles won in a row.</summary>
    public int Streak { get; set; }

    public int Battles { get; set; }

    public int Wins { get; set; }

    /// <summary>The wins of this week.</summary>
    public int WeekWins { get; set; }

    public int BestRankOfWeek { get; set; }

    public int BestRankOfSeason { get; set; }

    public int BestRankOfLastSeason { get; set; }

    /// <summary>The player's best place of this week, from 1; 0 before the first battle.</summary>
    public int BestPlace { get; set; }

    /// <summary>The days of the season with a battle.</summary>
    public int DaysFought { get; set; }

    /// <summary>The player has not fought yet since the week began.</summary>
    public bool IsNewWeek { get; set; }

    /// <summary>The match that waits for its battle.</summary>
    public ArenaMatch? Match { get; set; }

    public List<int> LastOpponents { get; set; } = [];

    /// <summary>How the last week ended in which the player fought.</summary>
    public ArenaWeekEnd? LastWeek { get; set; }

    /// <summary>The season in which the player owned all models of its kit.</summary>
    public int? CollectedRound { get; set; }
}
