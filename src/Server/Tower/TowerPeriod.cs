namespace Brenvale.Server;

/// <summary>What is stored of a player in one round or month of a tower.</summary>
internal sealed class TowerPeriod
{
    /// <summary>What its floors ask for, from the first one.</summary>
    public List<int> Levels { get; set; } = [];

    /// <summary>The floors that were won in it.</summary>
    public int Floors { get; set; }

    /// <summary>What still waits on won floors: 1 is the plain reward, 2 as much again for a video.</summary>
    public SortedDictionary<int, int> Waiting { get; set; } = [];

    /// <summary>The steps of the token exchange that were taken.</summary>
    public HashSet<int> Steps { get; set; } = [];
}
