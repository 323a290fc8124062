namespace Brenvale.Protocol;

/// <summary>The tasks of today.</summary>
public class ChallengeStarTaskListResData : ChallengeStarState
{
    public List<StarChallengeDayTask> starChallengeDayTask = [];

    /// <summary>Seconds until there are new tasks.</summary>
    public int zeroLeftTime;
}
