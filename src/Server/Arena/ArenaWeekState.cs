namespace Brenvale.Server;

/// <summary>What the arena keeps of one player in one week.</summary>
internal sealed class ArenaWeekState
{
    public int Number { get; set; }

    /// <summary>The player has looked for an opponent.</summary>
    public bool HasMatched { get; set; }

    public int Wins { get; set; }

    public int BestRank { get; set; }

    /// <summary>The best place, from 1; 0 before the first battle.</summary>
    public int BestPlace { get; set; }

    /// <summary>The honor that the week's start took; below 0 if it gave some back.</summary>
    public int HonorTaken { get; set; }

    /// <summary>The honor with which the player left the week.</summary>
    public int LastHonor { get; set; }

    /// <summary>The place at the end, from 0; -1 for one without a prize.</summary>
    public int Place { get; set; } = -1;

    public bool HasBadge { get; set; }

    /// <summary>The reward for the rank or the place was paid.</summary>
    public bool IsRewarded { get; set; }

    /// <summary>The winners' diamonds were paid.</summary>
    public bool IsPrizePaid { get; set; }

    /// <summary>The days after the count whose likes have arrived.</summary>
    public int DaysOfLikes { get; set; }
}
