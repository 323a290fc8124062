using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;
using Brenvale.Game.Tower;

namespace Brenvale.Game.Puzzle;

/// <summary>What one way into a level costs, reports and gives back. Ordinary levels and the star challenge cost nothing.</summary>
internal sealed record EntryRoute(PuzzleLevelEnterType Type)
{
    private const int FastFuriousEvents = 6;
    private const int LevelsPerStair = 3;

    private static readonly EntryRoute[] Reported =
    [
        new(PuzzleLevelEnterType.UPSTAIR) { ReportEvents = 1 },
        new(PuzzleLevelEnterType.FLOURISHCHANGAN) { ReportEvents = 2 },
        new(PuzzleLevelEnterType.TROY) { ReportEvents = 4 },
    ];

    /// <summary>A stair event or climb tower: played against the clock, and never shown finished.</summary>
    public bool IsTimed => Activity is not null;

    public bool IsTower => Activity is CardTower;

    /// <summary>A level that the player gives up is reported.</summary>
    public bool ReportsGivingUp => ReportEvents != 0;

    public StairActivity? Activity => TimedActivities.Of(Type);

    /// <summary>The number of a stair event in activity reports; 0 for none.</summary>
    private int ReportEvents { get; init; }

    private bool IsAroundWorld => Type == PuzzleLevelEnterType.ClimbTowerAroundWorld;

    private static string AroundWorldEvent =>
        $"event_{(Kit)ClimbTowerAroundWorldActivityManager.Instance.GetLevelKitId()}".ToLowerInvariant();

    public static EntryRoute Of(PuzzleLevelEnterType type) => Array.Find(Reported, route => route.Type == type) ?? new EntryRoute(type);

    /// <summary>Reports the entry and takes its cost; answers how much was taken.</summary>
    public int Enter(PuzzleName level)
    {
        if (Activity is not { } activity) return 0;
        ReportStair(level, ActivityAction.ActivityAction_Enter);
        if (IsTower)
        {
            string[] events = IsAroundWorld ? [AroundWorldEvent + "_enter_1"] : ["event_tower_enter", "af_activity_enter"];
            foreach (var name in events) OstrelMgr.Instance.SendAfData(name, "1");

            // A level that goes on after a failure has been paid for, but not in the other tower.
            if (PlayerDataManager.Instance.IsInterruptedIn(Type, level)) return 0;
            if (PlayerDataManager.Instance.IsClimbTowerHaveProgress(level)) PlayerDataManager.Instance.ResetClimbTowerPuzzleProgress(level);
            DailyTaskDataModule.Instance.Count(DailyTaskType.GoOnActivity, activity.DailyActivity);
        }

        var cost = activity.GetConsumeTiketCount();
        activity.ChangeUpStairKeyCount(-cost);
        if (activity is not ReleaseTower) return cost;

        DailyTaskManager.Instance.SendTaskData(DailyTaskNewType.JoinClimbTower, 1);
        RankListManager.Instance.OnStartActivityLevel();
        return cost;
    }

    /// <summary>Marks the level on its stair; a finished level gives its cost back.</summary>
    public void Finish(PuzzleName level)
    {
        if (Activity is not { } activity) return;
        activity.FinishCurrentStairBattleLevel(level);
        activity.ChangeUpStairKeyCount(activity.GetConsumeTiketCount());
    }

    public void ReportSuccess(PuzzleName level, bool hasAddedTime)
    {
        var byProps = hasAddedTime ? ActivityAction.ActivityAction_Success_UseProps : ActivityAction.ActivityAction_Success_NotUseProps;
        var action = Type == PuzzleLevelEnterType.UPSTAIR ? ActivityAction.ActivityAction_Success : byProps;
        ReportStair(level, action);
        if (Type == PuzzleLevelEnterType.FASTFURIOUS) OstrelMgr.Instance.SendAfData($"event_dinasour_{PositionOf(level)}_success", "1");
        if (!IsTower) return;
        OstrelMgr.Instance.SendAfData(IsAroundWorld ? AroundWorldEvent + "_success" : "event_tower_success", "1");
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_tower_success, NumberOf(level));
    }

    public void ReportExtraTime(PuzzleName level, int addTimeType)
    {
        ReportStair(level, ActivityAction.ActivityAction_AddTime);
        if (!IsTower) return;
        OstrelMgr.Instance.SendAfData(IsAroundWorld ? AroundWorldEvent + "_delayitem" : "event_tower_delayitem", "1");
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_tower_revive, addTimeType, NumberOf(level));
    }

    /// <summary>The fourth stair event reports only how its levels end.</summary>
    public void ReportStair(PuzzleName level, ActivityAction action)
    {
        var isEnd = action is not (ActivityAction.ActivityAction_Enter or ActivityAction.ActivityAction_AddTime);
        var events = Type == PuzzleLevelEnterType.FASTFURIOUS && isEnd ? FastFuriousEvents : ReportEvents;
        if (events != 0) OstrelMgr.Instance.SendActivityReport(ActivityScene.ActivityScene_None, PositionOf(level), action, events);
    }

    private string PositionOf(PuzzleName level) =>
        $"{Activity!.GetCurrentBattleStairIndex() + 1}-{Activity.GetCurrentStairBattleLevelIndex(level) + 1}";

    private int NumberOf(PuzzleName level) =>
        Activity!.GetCurrentStairBattleLevelIndex(level) + Activity.GetCurrentBattleStairIndex() * LevelsPerStair + 1;
}
