using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The stored state of a player's championships.</summary>
internal sealed class ChampionshipState
{
    /// <summary>The period that the scores belong to; 0 before the first.</summary>
    public int Period { get; set; }

    /// <summary>Its places are counted.</summary>
    public bool IsCounted { get; set; }

    /// <summary>The points by which the room measures itself.</summary>
    public int Measure { get; set; }

    /// <summary>The best score on each model of the period.</summary>
    public Dictionary<int, int> Scores { get; set; } = [];

    /// <summary>The models of the last periods, for packs that are claimed late.</summary>
    public Dictionary<int, List<int>> ModelsOfPeriods { get; set; } = [];

    public int Tokens { get; set; }

    /// <summary>The claimed steps of the token rewards.</summary>
    public List<int> Steps { get; set; } = [];

    /// <summary>The model that was started; 0 for none.</summary>
    public int Running { get; set; }

    /// <summary>The most points that the player has made in a period.</summary>
    public int Best { get; set; }

    /// <summary>The period whose ranking is shown as the last one; 0 for none.</summary>
    public int LastPeriod { get; set; }

    public int LastMeasure { get; set; }

    /// <summary>Rewards for places that wait to be claimed.</summary>
    public ChampionshipsAutoRewardData Places { get; set; } = new();

    /// <summary>Steps that were reached and not claimed in time. The next visit pays them.</summary>
    public ChampionshipsAutoRewardData LateSteps { get; set; } = new();

    /// <summary>The last round that has exchanged spare materials for coins.</summary>
    public int ExchangeRound { get; set; }

    public int Total => Scores.Values.Sum();
}
