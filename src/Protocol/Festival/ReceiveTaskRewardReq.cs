namespace Brenvale.Protocol;

/// <summary>Claims one target of a list, or all that are reached.</summary>
/// <param name="taskId">0 for all.</param>
public sealed record ReceiveTaskRewardReq(int taskId, int activityId, int type, FestivalTaskKind taskType)
{
    public const int One = 1;
    public const int All = 2;
}
