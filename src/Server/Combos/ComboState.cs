using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>What is stored of a player's combo challenge. It outlasts the rounds.</summary>
internal sealed class ComboState
{
    /// <summary>The runs that count for the present model.</summary>
    public int Runs { get; set; }

    /// <summary>The levels of the latest run.</summary>
    public List<int> Levels { get; set; } = [];

    /// <summary>The levels of the last runs, the latest at the end.</summary>
    public List<int> PlayedLevels { get; set; } = [];

    /// <summary>Whether an entry was paid whose result has not come.</summary>
    public bool IsEntryOpen { get; set; }

    /// <summary>The answer to the latest result, until its gift is settled or the next run begins.</summary>
    public CombosPopResultsSyncData? Result { get; set; }

    public int Gifts { get; set; }
}
