/*
 * Numbers and routes the daily and weekly task messages; the three that claim a task or gift box
 * also bear Claim.
 */
namespace Brenvale.Protocol;

public static partial class NetMessageId
{
    [Path("dayTask/dayTaskList")] public const int DAILYTASK_GLOBAL_CONFIG = 1051;
    [Path("dayTask/taskReward"), Claim] public const int DAILYTASK_GET_TASK_REWARD = 1052;
    [Path("dayTask/addTaskCondition")] public const int DAILYTASK_SEND_TASK_DATA = 1053;
    [Path("dayTask/taskGiftRewards"), Claim] public const int DAILYTASK_GET_GIFT_REWARD = 1054;
    [Path("finishEvent")] public const int TASKSYSTEM_SEND_TASK_DATA = 1057;
    [Path("dayTask2/weekTaskList")] public const int WEEKLYTASK_GLOBAL_CONFIG = 1101;
    /// <summary>
    /// The route taskReward exists under both prefixes, so only dayTask2 tells this weekly claim
    /// from the daily 1052.
    /// </summary>
    [Path("dayTask2/taskReward"), Claim] public const int WEEKLYTASK_GET_REWARD = 1102;
    [Path("dayTask2/exchangeItem")] public const int WEEKLYTASK_EXCHANGE_ITEM = 1103;
}
