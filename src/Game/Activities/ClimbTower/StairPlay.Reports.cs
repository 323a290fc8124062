/*
 * Turns the events of a level into analytics. Entering, extra time, failure and success all pass
 * through Report, which chooses the activity number or drops the event. Routes whose activity is a
 * CardTower send further events under fixed names, or under a name made from the kit for the world
 * tour. Stair and level come from the activity's present state, so a report has to go out before
 * that state moves on.
 */
using Brenvale.Game.Kits;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The analytics of a level on a stair.</summary>
public sealed partial class StairPlay
{
    private const int FastFuriousEvents = 6;
    /// <summary>
    /// NumberOf multiplies by this, so it must match the number of levels in a stair, or numbers
    /// would overlap or leave gaps.
    /// </summary>
    private const int LevelsPerStair = 3;

    /// <summary>
    /// Read anew at each use, so it follows the activity's present kit. The invariant lower case
    /// keeps the name the same whatever the device's language.
    /// </summary>
    private static string AroundWorldEvent =>
        $"event_{(Kit)ClimbTowerAroundWorldActivityManager.Instance.GetLevelKitId()}".ToLowerInvariant();

    /// <summary>The number of a stair event in activity reports; 0 for none.</summary>
    private int ReportEvents { get; init; }

    private bool IsAroundWorld => route == PuzzleLevelEnterType.ClimbTowerAroundWorld;

    /// <summary>
    /// FASTFURIOUS gives false even for a level given up, because its ReportEvents is 0 and
    /// FastFuriousEvents counts only inside Report.
    /// </summary>
    public override bool ReportsLeaving(bool isGivenUp) => isGivenUp && ReportEvents != 0;

    public override int ReportIndexOf(PuzzleName level) => Activity.GetReportIndex(level);

    public override void OnTimeOut(PuzzleName level, bool hadAddedTime) =>
        Report(level, hadAddedTime ? ActivityAction.ActivityAction_AddTimeFailed : ActivityAction.ActivityAction_Failed);

    public override void ReportSuccess(PuzzleName level, bool hasAddedTime)
    {
        var byProps = hasAddedTime ? ActivityAction.ActivityAction_Success_UseProps : ActivityAction.ActivityAction_Success_NotUseProps;
        // UPSTAIR reports a plain success, whether or not time was added; the other routes tell
        // the two apart.
        Report(level, route == PuzzleLevelEnterType.UPSTAIR ? ActivityAction.ActivityAction_Success : byProps);
        if (route == PuzzleLevelEnterType.FASTFURIOUS) OstrelMgr.Instance.SendAfData($"event_dinasour_{PositionOf(level)}_success", "1");
        if (!ResumesAfterVideo) return;
        OstrelMgr.Instance.SendAfData(IsAroundWorld ? AroundWorldEvent + "_success" : "event_tower_success", "1");
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_tower_success, NumberOf(level));
    }

    /// <summary>The player has got more seconds.</summary>
    public void ReportExtraTime(PuzzleName level, int addTimeType)
    {
        Report(level, ActivityAction.ActivityAction_AddTime);
        if (!ResumesAfterVideo) return;
        OstrelMgr.Instance.SendAfData(IsAroundWorld ? AroundWorldEvent + "_delayitem" : "event_tower_delayitem", "1");
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_tower_revive, addTimeType, NumberOf(level));
    }

    private void ReportTowerEntry()
    {
        string[] events = IsAroundWorld ? [AroundWorldEvent + "_enter_1"] : ["event_tower_enter", "af_activity_enter"];
        foreach (var name in events) OstrelMgr.Instance.SendAfData(name, "1");
    }

    /// <summary>The fourth stair event reports only how its levels end.</summary>
    private void Report(PuzzleName level, ActivityAction action)
    {
        // Entering and extra time are the two actions that don't end a level. For FASTFURIOUS they
        // fall back to ReportEvents, which is 0, and are dropped, while a failure or success goes
        // out under 6.
        var isEnd = action is not (ActivityAction.ActivityAction_Enter or ActivityAction.ActivityAction_AddTime);
        var events = route == PuzzleLevelEnterType.FASTFURIOUS && isEnd ? FastFuriousEvents : ReportEvents;
        if (events != 0) OstrelMgr.Instance.SendActivityReport(ActivityScene.ActivityScene_None, PositionOf(level), action, events);
    }

    /// <summary>
    /// Both indexes count from 0 and are shown from 1: stair index 1 and level index 2 give "2-3".
    /// A level outside the present stair counts as its first.
    /// </summary>
    private string PositionOf(PuzzleName level) =>
        $"{Activity.GetCurrentBattleStairIndex() + 1}-{Activity.GetCurrentStairBattleLevelIndex(level) + 1}";

    /// <summary>
    /// Numbers the levels through all stairs from 1: stair index 1 and level index 2 give 2 + 1 * 3
    /// + 1 = 6. The stair index is not raised to 0 as in GetReportIndex, so a stair must have been
    /// entered.
    /// </summary>
    private int NumberOf(PuzzleName level) =>
        Activity.GetCurrentStairBattleLevelIndex(level) + Activity.GetCurrentBattleStairIndex() * LevelsPerStair + 1;
}
