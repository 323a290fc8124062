/*
 * Pairs the activity message numbers with their paths, under rechangeActivite except for the red
 * point query, which goes to resource.
 */
namespace Brenvale.Protocol;

public static partial class NetMessageId
{
    [Path("rechangeActivite/queryConfigList")] public const int ACTIVITY_GLOBAL_ACTOPENSTATE_CONFIG = 1019;
    [Path("rechangeActivite/queryData")] public const int CUML_RECHARGE_GLOBLE_CONFIG = 1022;
    /// <summary>
    /// The one request here that fetches a reward, and the only one marked Claim.
    /// </summary>
    [Path("rechangeActivite/getGiftReward"), Claim] public const int CUML_RECHARGE_GET_TASK_REWARD = 1023;
    [Path("resource/getActivityRed")] public const int COMMON_GET_ACTIVITY_REDPOINT = 1242;
}
