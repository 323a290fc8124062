namespace Brenvale.Protocol;

/// <summary>The tasks after one was claimed.</summary>
public sealed class ChallengeStarReceiveTaskResData : ChallengeStarTaskListResData
{
    /// <summary>The seconds that it has paid.</summary>
    public int addTime;

    /// <summary>The claimed task.</summary>
    public int id;
}
