/*
 * Numbers the celebration's query and its claim; only the latter carries Claim.
 */
namespace Brenvale.Protocol;

public static partial class NetMessageId
{
    [Path("celebrate/queryData")] public const int ANNIVER2_GLOBAL_CONFIG = 1138;
    [Path("celebrate/getTaskReward"), Claim] public const int ANNIVER2_GET_TASK_REWARD = 1139;
}
