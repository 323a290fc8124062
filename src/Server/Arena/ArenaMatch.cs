using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>A match whose battle has not been fought. The opponent stays as it was met.</summary>
internal sealed class ArenaMatch
{
    public ArenaTheme Theme { get; set; }

    public ArenaBaseData Opponent { get; set; } = new();

    public MatchScoreData OpponentScore { get; set; } = new();

    /// <summary>How often the opponent was changed.</summary>
    public int Changes { get; set; }

    /// <summary>The player's first battle: a character is lent, and it is won.</summary>
    public bool IsFirst { get; set; }

    /// <summary>A skip card was spent on the battle.</summary>
    public bool HasSkipCard { get; set; }
}
