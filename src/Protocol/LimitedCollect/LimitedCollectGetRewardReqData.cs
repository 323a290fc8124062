namespace Brenvale.Protocol;

/// <summary>Claims one target, or all that are reached.</summary>
public sealed record LimitedCollectGetRewardReqData(int activityId, int type, int taskId)
{
    public const int One = 1;
    public const int All = 2;
}
