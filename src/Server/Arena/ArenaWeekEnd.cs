namespace Brenvale.Server;

/// <summary>How a week ended for a player.</summary>
internal sealed class ArenaWeekEnd
{
    public int Week { get; set; }

    public int Honor { get; set; }

    /// <summary>From 0; -1 for a place without a prize.</summary>
    public int Place { get; set; } = -1;

    /// <summary>The reward for the rank or the place was paid.</summary>
    public bool IsRewarded { get; set; }

    /// <summary>The winners' diamonds were paid.</summary>
    public bool IsPrizePaid { get; set; }

    /// <summary>The days after the count whose likes have arrived.</summary>
    public int DaysOfLikes { get; set; }
}
