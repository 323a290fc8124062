/*
 * Picks the diary tasks that can be claimed and were not yet announced, and broadcasts a progress
 * bar for each. What was shown is stored under a key for each task id: a daily flag for tasks that
 * reset each day, an account value for the others. During a level Announce returns before it marks
 * anything, so a later call, such as through ShowWaitingNotices, still finds the news.
 */
using Brenvale.Game.Activities.Hub;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.TravelDiary;

/// <summary>Tells of each task once when it is reached, and of a daily one once a day. In a level it waits.</summary>
internal sealed class DiaryNotices
{
    public static void MarkShown(TravelDiaryTaskMsgData task)
    {
        // Lets Claim pass every added task: one that is not yet claimable stays unmarked and is
        // announced when it is reached.
        if (task.status != (int)TravelDiaryTaskStatu.CanReceive) return;

        if (IsDaily(task)) DailyKey(task).Set();
        else Key(task).Value = true;
    }

    public void Announce(List<TravelDiaryTaskMsgData> tasks)
    {
        var diary = TravelDiaryManager.Instance;
        if (!diary.IsActivated() || diary.IsFinished() || UIManager.Instance.IsOpenPanel(GameState.BattleUI)) return;

        foreach (var task in tasks.Where(IsNews))
        {
            // The filter runs lazily, one task at a time, so marking here also keeps a task that
            // is listed twice from being announced twice.
            MarkShown(task);
            // The bar starts at the goal of the preceding task: with 10 before and 25 now, it runs
            // from 0.4 to 1. Without a preceding row it starts at 0.
            var before = DiaryTask.Find(DiaryTask.Find(task.taskId)?.PreTaskId ?? 0)?.TaskConditionNum ?? 0;
            BroadCastManager.Instance.BroadCast(new BroadCastAccumulativePayData
            {
                Title = DiaryTask.TextOf(task.taskId, task.maxCondNum),
                Info = Texts.Progress(task.maxCondNum, task.maxCondNum),
                CurrentProgress = before / (float)task.maxCondNum,
                TargetProgress = 1,
            });
        }
    }

    /// <summary>Whoever pays with diamonds is not interrupted.</summary>
    private static bool IsNews(TravelDiaryTaskMsgData task) => task.status == (int)TravelDiaryTaskStatu.CanReceive
        && DiaryTask.TypeOf(task.taskId) != TravelDiaryTaskType.TotalConsumeDiamondNum && !WasShown(task);

    private static bool IsDaily(TravelDiaryTaskMsgData task) => DiaryTask.Find(task.taskId)?.DayReset == 1;

    private static bool WasShown(TravelDiaryTaskMsgData task) => IsDaily(task) ? DailyKey(task).IsSet : Key(task).Value;

    /// <summary>
    /// Changing the text of either key would make tasks already shown count as news again.
    /// </summary>
    private static DailyFlag DailyKey(TravelDiaryTaskMsgData task) => new($"TravelDiaryHadPopFinishBarDailyKey_{task.taskId}_70");

    private static StoredBool Key(TravelDiaryTaskMsgData task) =>
        new($"TravelDiaryHadPopFinishProgressBarKey_{task.taskId}_70", KeyStore.Account);
}
