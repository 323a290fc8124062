namespace Brenvale.Protocol;

/// <summary>Asks for the state of the top-up gifts.</summary>
public sealed record CumulateRechargeQueryReqData(int activityId);

/// <summary>The state of the top-up gifts; the time left is in milliseconds.</summary>
public sealed record CumulateRechargeGlobalData(int openState, long resTimes, int redPoint,
    List<CumulateRechargeTaskMsgData> rechargeTaskMap);

/// <summary>One tier, with the cents spent and the cents needed.</summary>
public sealed record CumulateRechargeTaskMsgData(int taskId, int status, int progress, int maxCondNum)
{
    public const int Unreached = 1;
    public const int Claimable = 2;
    public const int Claimed = 4;
}

/// <summary>Claims a tier.</summary>
public sealed record CumulateRechargeReqGetReward(int taskId, int activityId);

/// <summary>The tier that was claimed, and its level.</summary>
public sealed record CumulateRechargeRewardData(int activityId, int taskId, int levelId);
