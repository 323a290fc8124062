using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The stored state of a player's championships.</summary>
internal sealed class ChampionshipState
{
    public ByPeriod<ChampionshipScores> Periods { get; set; } = [];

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
}
