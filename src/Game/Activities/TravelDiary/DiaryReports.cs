/*
 * Reports claimed tasks, bought miles and taken models to analytics. TravelDiaryManager calls
 * these methods from its reply handlers, at points where the order matters: some values are read
 * before the reply is adopted, others after. Claimed tasks and bought miles share one event and
 * are told apart by the task type.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Activities.TravelDiary;

/// <summary>What analytics hears of the travel diary.</summary>
internal static class DiaryReports
{
    /// <summary>The scene of the diamonds that miles cost.</summary>
    public const int DiamondScene = 23;

    public static void TaskClaimed(TravelDiaryConfig_TraveDiaryConfigTaskData? task)
    {
        if (task is null) return;

        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_journey_mission, task.TaskType, task.TaskReward);
        // Task types for which KeyOf has no name are reported by the dispatch above alone.
        if (KeyOf((TravelDiaryTaskType)task.TaskType) is { } key) OstrelMgr.Instance.SendAfData($"event_journey_mission_{key}", "1");
    }

    public static void MilesBought(int miles, int price)
    {
        // BuyMiles calls this before it takes over the next price from the reply, so the price
        // here is the one that applied to this purchase.
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_journey_mission, (int)TravelDiaryTaskType.BuyTravelVal, miles);
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_journey_diamond, (int)TravelDiaryTaskType.BuyTravelVal, price);
    }

    /// <summary>Reports which of the models this is, from 1. Pieces are not counted.</summary>
    public static void ModelTaken(TravelDiaryModelData model)
    {
        var diary = TravelDiaryManager.Instance;
        // Counts the models that need no more miles than this one: with models at 100, 300 and 500
        // miles, the one at 300 reports 2.
        var position = diary.Rewards.Count(each => !each.IsPieces && each.LevelExchangeNum <= model.LevelExchangeNum);
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_journey_unlock, position);
        OstrelMgr.Instance.SendAfData("event_journey_unlock", "1");
        // Exchange notes the reward as taken before it calls this, so the last reward already
        // makes the diary finished.
        if (diary.IsFinished()) OstrelMgr.Instance.SendAfData($"theme_{(Kit)diary.GetLevelKitId()}".ToLowerInvariant(), "1");
    }

    private static string? KeyOf(TravelDiaryTaskType type) => type switch
    {
        TravelDiaryTaskType.TotalCompleteModel => "level",
        TravelDiaryTaskType.PerDayUseTipsNum => "tips",
        TravelDiaryTaskType.TotalJoinAreanTimes => "arena",
        TravelDiaryTaskType.PerDayJoinFortune => "lottery",
        TravelDiaryTaskType.TotalConsumeDiamondNum => "diamond",
        _ => null,
    };
}
