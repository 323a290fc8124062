/*
 * Numbers the messages of the limited collection and their routes, for its state, waiting tokens
 * and target rewards.
 */
namespace Brenvale.Protocol;

public static partial class NetMessageId
{
    [Path("collectTask/queryData")] public const int LIMITED_COLLECT_GLOBAL_CONFIG = 1140;
    [Path("collectTask/getScore")] public const int LIMITED_COLLECT_GET_SCORE = 1141;
    [Path("collectTask/getTaskReward"), Claim] public const int LIMITED_COLLECT_GET_TASK_REWARD = 1142;
}
