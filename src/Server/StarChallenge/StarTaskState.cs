using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The stored progress of a day's tasks in the star challenge.</summary>
internal sealed class StarTaskState
{
    /// <summary>Whoever is here has logged in, also when the game was left open overnight.</summary>
    public Dictionary<ChallengeStarTaskType, int> Done { get; set; } = new() { [ChallengeStarTaskType.Login] = 1 };

    public List<ChallengeStarTaskType> Claimed { get; set; } = [];
}
