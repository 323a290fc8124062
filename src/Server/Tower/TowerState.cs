namespace Brenvale.Server;

/// <summary>The stored state of a player's tower.</summary>
internal sealed class TowerState
{
    public ByPeriod<TowerPeriod> Periods { get; set; } = [];

    /// <summary>The highest floor that was ever won.</summary>
    public int Best { get; set; }

    /// <summary>The paid start whose result has not come yet.</summary>
    public TowerRun? Run { get; set; }

    /// <summary>The floor that was played last.</summary>
    public TowerResult? Last { get; set; }

    public BestBuildings Buildings { get; set; } = [];

    /// <summary>The coins in the piggy bank.</summary>
    public int Bank { get; set; }

    public int BanksOpened { get; set; }
}
