/*
 * Turns what happens in the star challenge into analytics events. The public methods pick the
 * event and its codes, and Cards and Time gather the arguments that several of them share. Values
 * are told apart by position alone, so their order and the code numbers have to stay as they are.
 */
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.StarChallenge;

/// <summary>What analytics learn of the star challenge.</summary>
internal static class StarReports
{
    /// <summary>
    /// Fills a position that has no value for the event at hand.
    /// </summary>
    private const int None = -1;

    private static ThinkingMgr Events => ThinkingMgr.Instance;

    public static void KitOpened(int challenge, int levels) => Events.Dispatch(ThinkingEventKey.event_hunt_reward, challenge, levels);

    /// <summary>
    /// The leading 1 marks a start; Ended sends the same event with 2, 3 or 4 there.
    /// </summary>
    public static void Started(int star, int seconds) =>
        Events.Dispatch(ThinkingEventKey.event_limitedchallenge, 1, star, seconds, None);

    public static void Ended(ChallengeStarCloseType how, StarAttempt attempt)
    {
        // Time over gives 3, quitting 4, and any other way to end, such as a win, 2.
        var type = how switch { ChallengeStarCloseType.TimeOver => 3, ChallengeStarCloseType.Quit => 4, _ => 2 };
        // Neither kind of extra time gives 4, not 0. An attempt with a bought extension and no
        // video sends 2.
        var extraTime = (attempt.HasBought, attempt.HasWatched) switch
        {
            (true, true) => 3,
            (true, false) => 2,
            (false, true) => 1,
            _ => 4,
        };
        Events.Dispatch(ThinkingEventKey.event_limitedchallenge, type, attempt.Star, attempt.Left, extraTime);
    }

    public static void Interrupted(int star, int seconds) => Events.Dispatch(ThinkingEventKey.event_limitedchallenge_error, star, seconds);

    public static void CardUsed() => Cards(2, None);

    public static void TimeFromTask(ChallengeStarReceiveTaskResData claimed) => Time(1, claimed.id, claimed.addTime, claimed.todayResTime);

    public static void TimeFromVideo(int left) => Time(2, None, ChallengeStarManager.VideoSeconds, left);

    public static void PackReceived(ChallengeStarBuyPropsGiftData pack)
    {
        Time(3, pack.playerHierarchyId, pack.buyAddTime, pack.todayResTime);
        // A pack always reports its time; the card event follows only if its goods include a
        // light-up card.
        if (StarPack.GoodsOf(pack.playerHierarchyId).Exists(goods => goods.Type == GoodsType.ChallengeStarLightUpCard)) Cards(1, 1);
    }

    /// <summary>Cards have come or gone; tells how many are left.</summary>
    private static void Cards(int type, int state) => Events.Dispatch(
        ThinkingEventKey.event_limitedchallenge_lightcard, type, state, DrawGoods.CountOf(GoodsType.ChallengeStarLightUpCard));

    private static void Time(int source, int id, int seconds, int left) =>
        Events.Dispatch(ThinkingEventKey.event_limitedchallenge_time, source, id, seconds, left);
}
