/*
 * Numbers the invite messages and their routes: bind a code, claim a task's reward, list the
 * tasks.
 */
namespace Brenvale.Protocol;

public static partial class NetMessageId
{
    [Path("sharecode/bindCode")] public const int INVITE_BIND_CODE = 1131;
    [Path("sharecode/getTaskReward"), Claim] public const int INVITE_GET_REWARD = 1132;
    [Path("sharecode/getTaskList")] public const int INVITE_GET_TASK_REWARD_LIST = 1133;
}
