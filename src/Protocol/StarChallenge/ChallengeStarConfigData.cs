namespace Brenvale.Protocol;

/// <summary>The whole state of the star challenge.</summary>
public sealed class ChallengeStarConfigData : ChallengeStarBoard
{
    /// <summary>Milliseconds until the round ends.</summary>
    public long resTimes;
    public long startTime;
    public long endTime;

    /// <summary>The seconds that a VIP player has just got for today.</summary>
    public int vipRewardNum;
}
