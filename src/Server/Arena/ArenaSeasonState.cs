namespace Brenvale.Server;

/// <summary>What the arena keeps of one player in one season.</summary>
internal sealed class ArenaSeasonState
{
    /// <summary>The player has looked for an opponent.</summary>
    public bool HasMatched { get; set; }

    public int BestRank { get; set; }

    /// <summary>The days with a battle.</summary>
    public int DaysFought { get; set; }

    /// <summary>The player has owned all models of the season's kit.</summary>
    public bool HasWholeKit { get; set; }

    /// <summary>The tokens that the season's start made those of a past season.</summary>
    public int TokensTaken { get; set; }

    /// <summary>The season's own tokens when the clock was set back to an earlier one.</summary>
    public int TokensLeft { get; set; }
}
