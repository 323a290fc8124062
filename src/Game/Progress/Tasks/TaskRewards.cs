/*
 * Looks up the goods and icons of task rewards, animates goods towards the screen's counters and
 * reports claims to analytics. Tasks and gifts go through Report, which informs two trackers,
 * while exchanges and tickets are dispatched to one directly. Nothing here changes what the player
 * owns.
 */
using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Progress;

/// <summary>Adopts, shows and reports what tasks pay.</summary>
internal static class TaskRewards
{
    private const int TicketFromTasks = 14;
    /// <summary>
    /// Shares its number range with ReportTypeOf and with the 17 to 19 of ReportGift; neither
    /// yields 25, so exchanges stay distinct.
    /// </summary>
    private const int ExchangeReportType = 25;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    public static List<GoodsItemData> OfTeam(int teamId) => GoodItemsManager.Instance.ParseGoodsTeamByIdToList(teamId);

    public static Sprite? IconOf(GoodsType type) => IconManager.Instance.GetSpriteByIconId(GoodItemsManager.Instance.GetIconId(type));

    /// <summary>
    /// Entries without a positive gain are skipped, so spent or unchanged tickets send nothing.
    /// </summary>
    public static void ReportTickets(IGoodsTotals reply)
    {
        foreach (var tickets in reply.changeItemList.Where(total => total is { itemId: (int)GoodsType.DailyGacha_Ticket, Gain: > 0 }))
            ThinkingMgr.Instance.Dispatch(ThinkingEventKey.system_gacha_ticket, TicketFromTasks, tickets.Gain);
    }

    /// <summary>Shows nothing without the top bar.</summary>
    public static void Fly(List<GoodsItemData> goods)
    {
        var ui = UIManager.Instance;
        if (goods.Count == 0 || App.Current.World.FindComponent<TopInfoUI>() is not { } bar) return;

        // The lists of kinds, places, icons and counts match by index, so each must keep one entry
        // per item, in the order of goods.
        ui.ShowAnimation(
            goods.ConvertAll(item => ui.GetAnimationTypeByGoodsType(item.Type)),
            goods.ConvertAll(item => item.Type switch
            {
                GoodsType.Coin => bar.GetCoinPos(),
                GoodsType.DailyWeeklyTaskToken => DailyTaskManager.Instance.TokenIconPos,
                _ => bar.GetPlayerIconPos(),
            }),
            UIGroup.SECOND, spArr: goods.ConvertAll(item => IconOf(item.Type)!), numArr: goods.ConvertAll(item => item.Count));
    }

    public static void ReportTask(int taskId, bool isWeekly) => Report(ReportTypeOf(taskId), isWeekly, taskId);

    /// <summary>
    /// Gifts 1 to 6 repeat three types: 1 and 4 give 17, 2 and 5 give 18, 3 and 6 give 19. Other
    /// ids give 0.
    /// </summary>
    public static void ReportGift(int giftId) => Report(giftId is >= 1 and <= 6 ? 17 + (giftId - 1) % 3 : 0, false, giftId);

    public static void ReportExchange(int id) => ThinkingMgr.Instance.Dispatch(ThinkingEventKey.daily_getreward, ExchangeReportType, 2, id);

    private static void Report(int type, bool isWeekly, int id)
    {
        OstrelMgr.Instance.SendAfData("daily_getreward", "1");
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.daily_getreward, type, isWeekly ? 2 : 1, id);
    }

    /// <summary>
    /// Task ids are the task type times 100 plus a number, so 1302 is the second task of type 13
    /// and reports 21. An id missing here reports 0, so a new task needs its own entry.
    /// </summary>
    private static int ReportTypeOf(int taskId) => taskId switch
    {
        101 or 102 => 2,
        201 => 1,
        301 => 13,
        401 => 4,
        701 => 3,
        801 => 5,
        901 => 15,
        1001 => 14,
        1101 => 16,
        1201 => 20,
        1301 or 1302 or 1303 => 21,
        1401 => 22,
        1501 or 1502 => 23,
        1601 or 1602 => 24,
        1701 or 1702 => 26,
        1801 or 1802 => 27,
        1901 or 1902 => 28,
        2101 => 29,
        2201 => 30,
        2301 => 31,
        2401 => 32,
        2501 => 33,
        _ => 0,
    };
}
