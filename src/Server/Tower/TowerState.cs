namespace Brenvale.Server;

/// <summary>The stored state of a player's tower.</summary>
internal sealed class TowerState
{
    /// <summary>The round that the floors belong to.</summary>
    public int Period { get; set; }

    /// <summary>What its floors ask for, from the first one.</summary>
    public List<int> Levels { get; set; } = [];

    /// <summary>The floors that were won in it.</summary>
    public int Floors { get; set; }

    /// <summary>The highest floor that was ever won.</summary>
    public int Best { get; set; }

    /// <summary>The paid start whose result has not come yet.</summary>
    public TowerRun? Run { get; set; }

    /// <summary>The floor that was played last.</summary>
    public TowerResult? Last { get; set; }

    /// <summary>What still waits on won floors: 1 is the plain reward, 2 as much again for a video.</summary>
    public SortedDictionary<int, int> Waiting { get; set; } = [];

    /// <summary>What still waited at the end of the round.</summary>
    public SortedDictionary<int, int> LeftWaiting { get; set; } = [];

    public BestBuildings Buildings { get; set; } = [];

    /// <summary>The coins in the piggy bank.</summary>
    public int Bank { get; set; }

    public int BanksOpened { get; set; }

    /// <summary>The steps of the token exchange that were taken.</summary>
    public HashSet<int> Steps { get; set; } = [];
}
