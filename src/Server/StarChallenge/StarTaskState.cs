using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The stored progress of a day's tasks in the star challenge.</summary>
internal sealed class StarTaskState
{
    public int Day { get; set; }

    public Dictionary<ChallengeStarTaskType, int> Done { get; set; } = [];

    public List<ChallengeStarTaskType> Claimed { get; set; } = [];
}
