/*
 * Turns a press on a tie-in button into analytics calls. Join and Shop choose by line, and the
 * argument types then choose the overload of Report: a string and a key go to OstrelMgr and
 * ThinkingMgr, an action and a type go to OstrelMgr twice.
 */
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Activities.TieIns;

/// <summary>What the buttons of the tie-ins tell the analytics.</summary>
internal static class TieInReports
{
    private const int Events = 5;

    /// <summary>
    /// Any line but Tamberlo takes the second branch, so a further tie-in needs its own case here.
    /// </summary>
    public static void Join(OverallActivityType line)
    {
        if (line == OverallActivityType.Tamberlo) Report("event_crane_event", ThinkingEventKey.event_crane_enter);
        else Report(ActivityAction.ActivityAction_EntityModel_Join, AfReportType.AfReport_Model_EnterPuzzle);
    }

    public static void SeeMore() => Report(ActivityAction.ActivityAction_EntityModel_SeeKitInfo, AfReportType.AfReport_Model_SwithInfo);

    /// <summary>
    /// OpenShop calls this before it opens the shop, so it counts the press and not whether a shop
    /// appeared.
    /// </summary>
    public static void Shop(OverallActivityType line)
    {
        if (line == OverallActivityType.Tamberlo) Report("event_crane_item", ThinkingEventKey.event_crane_purchase);
        else Report(ActivityAction.ActivityAction_EntityModel_GetCouPon, AfReportType.AfReport_Model_GetTicket);
    }

    private static void Report(string attribution, ThinkingEventKey key)
    {
        OstrelMgr.Instance.SendAfData(attribution, "1");
        ThinkingMgr.Instance.Dispatch(key, 1);
    }

    private static void Report(ActivityAction action, AfReportType type)
    {
        OstrelMgr.Instance.SendActivityReport(ActivityScene.ActivityScene_Main, "", action, Events);
        OstrelMgr.Instance.SendDataByType(type);
    }
}
