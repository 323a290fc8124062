using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>What is stored of the tasks of the pet home's pass.</summary>
internal sealed class HomePassTaskNote
{
    public ByPeriod<HomePassTaskState> Seasons { get; set; } = [];

    public ByPeriod<HomePassTaskState> Days { get; set; } = [];

    /// <summary>What was ever made, which counts in every season.</summary>
    public Dictionary<PetHomeBattleTaskType, int> Made { get; set; } = [];
}
