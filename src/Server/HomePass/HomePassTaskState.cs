using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>What is stored of the tasks of the pet home's pass.</summary>
internal sealed class HomePassTaskState
{
    /// <summary>The number of the season.</summary>
    public int Season { get; set; }

    /// <summary>The day of the daily tasks.</summary>
    public int Day { get; set; }

    /// <summary>By task.</summary>
    public Dictionary<int, int> Counts { get; set; } = [];

    public HashSet<int> Claimed { get; set; } = [];

    /// <summary>What was ever made, which counts in every season.</summary>
    public Dictionary<PetHomeBattleTaskType, int> Made { get; set; } = [];
}
