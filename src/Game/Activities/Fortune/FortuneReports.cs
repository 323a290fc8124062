/*
 * Turns the steps of a ride, a relive and a wheel spin into analytics events, and counts rides and
 * spins for the daily tasks. Nothing is kept here: floor, rewards and storage are read from the
 * tower at the moment of the call. The order of calls therefore matters, and Quit has to run
 * before the ride's rewards are cleared or moved to storage. Public methods choose the event and
 * its numbers, and the private overloads send them.
 */
using System.Globalization;
using Brenvale.Game.Activities.TravelDiary;
using Brenvale.Game.Characters;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>What tasks and analytics learn of rides.</summary>
internal static class FortuneReports
{
    /// <summary>
    /// The two ways of reliving, sent as the first value of ad_request.
    /// </summary>
    private const int ByVideo = 4;
    private const int ByPurchase = 8;

    private static FortuneManager Tower => FortuneManager.Instance;

    /// <summary>A ride begins.</summary>
    public static void Begin()
    {
        OstrelMgr.Instance.SendAfData("event_lottery_enter", "1");
        OstrelMgr.Instance.SendAfData("af_activity_enter", "1");
        TravelDiaryManager.Instance.ReportFortuneRide();
        CountForTasks();
    }

    /// <summary>A relive by a video or a purchase, which may have been interrupted, takes a step.</summary>
    public static void Relive(FortuneReliveStep step)
    {
        // The tower's own record tells which way is in progress and on which floor. The video is
        // asked first, and when neither is open nothing is sent.
        if (Tower.IsFortuneAdRelieveException(out var floor)) Relive(ByVideo, floor, step);
        else if (Tower.IsFortuneBuyRelieveException(out floor)) Relive(ByPurchase, floor, step);
    }

    /// <summary>A video has given a relive.</summary>
    public static void ReliveByVideo() => Relive(ByVideo, Tower.GetCurFloorId() + 1, FortuneReliveStep.Granted);

    /// <summary>A ride ends; its rewards are still its own.</summary>
    public static void Quit(bool isGiveUp, bool isLost)
    {
        // Floor ids start at 0 and reports at 1, so id 4 is sent as 5.
        var floor = Tower.GetCurFloorId() + 1;
        // A ride given up reports no rewards, and its total is then the whole storage. Otherwise
        // the total lists only the fragments won on this ride, each with what was owned before: 3
        // won and 10 owned give 13.
        var (rewards, storage) = (isGiveUp ? [] : Tower.GetRewardCache(), Tower.GetRewardStorage());
        OstrelMgr.Instance.SendAfData($"event_lottery_quit_{floor}", "1");
        ThinkingMgr.Instance.Dispatch("event_lottery_quit", new()
        {
            ["type"] = Tower.TowerData.BombTimes,
            ["state"] = (int)FortuneHierarchyManager.Instance.GetFortuneUserHierarchy(),
            ["number"] = floor,
            ["rewardStr"] = ToText(rewards),
            ["totalStr"] = ToText(rewards.Count == 0
                ? storage
                : rewards.Select(entry => KeyValuePair.Create(entry.Key, entry.Value + OwnedOf(entry.Key, storage)))),
        });
        // Only a lost ride goes on to the two bombgiveup events.
        if (!isLost) return;

        OstrelMgr.Instance.SendAfData($"event_lottery_bombgiveup_{floor}", "1");
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_lottery_bombgiveup, floor);
    }

    /// <summary>The wheel was spun.</summary>
    /// <param name="price">0 for the free spin.</param>
    public static void Spin(int price) => Spin(1, price, price == 0 ? "event_lottery_free" : $"event_lottery_{price}");

    /// <summary>The wheel was bought out.</summary>
    public static void TakeAll(int price) => Spin(2, price, "event_lottery_fully");

    /// <summary>The wheel has given something.</summary>
    public static void Won(TurnTableItemType prize)
    {
        (int Type, string Key)? report = prize switch
        {
            TurnTableItemType.NormalHead => (3, "event_lottery_normalframe"),
            TurnTableItemType.HerHead => (4, "event_lottery_epicframe"),
            TurnTableItemType.NormalCharactor or TurnTableItemType.HerCharactor => (5, "event_lottery_epicavater"),
            _ => null,
        };
        // Gold, tips, silver and tickets have no report and stop here.
        if (report is not var (type, key)) return;

        OstrelMgr.Instance.SendAfData(key, "1");
        // Types 3 to 5 go into the same event as the ways 1 and 2 of Spin, so the numbers must not
        // overlap.
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_lottery_avater, type, TurnTableManager.Instance.GetNeedDiamondNum());
    }

    private static void Spin(int way, int price, string key)
    {
        // The key differs by price or by buying out, while the second event always carries way and
        // price as numbers.
        OstrelMgr.Instance.SendAfData(key, "1");
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_lottery_avater, way, price);
        CountForTasks();
    }

    private static void Relive(int way, int floor, FortuneReliveStep step) =>
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.ad_request, way, floor, (int)step);

    /// <summary>
    /// Shared by rides and spins, so either one moves both task systems forward.
    /// </summary>
    private static void CountForTasks()
    {
        DailyTaskManager.Instance.SendTaskData(DailyTaskNewType.JoinFortune, 1);
        DailyTaskDataModule.Instance.Count(DailyTaskType.GoOnActivity, DailyTaskActivityType.Fortune);
    }

    /// <summary>
    /// Pieces of a character are counted by the character, under the form that the fragment's level
    /// names; other fragments are counted in storage. Missing entries or a missing character count
    /// as 0.
    /// </summary>
    private static int OwnedOf(int fragment, OrderedDictionary<int, int> storage) => FragmentManager.Instance.IsCharacterFrag(fragment)
        ? Tower.Character?.GetHadPieceCount((CharacterForm)FragmentManager.Instance.GetCharacterLevelByFragId(fragment)) ?? 0
        : storage.GetValueOrDefault(fragment);

    /// <summary>
    /// Writes pairs such as 12,3|15,1, fragment first and count second. The invariant culture keeps
    /// the device's language out of the numbers.
    /// </summary>
    private static string ToText(IEnumerable<KeyValuePair<int, int>> counts) =>
        string.Join('|', counts.Select(entry => string.Create(CultureInfo.InvariantCulture, $"{entry.Key},{entry.Value}")));
}
