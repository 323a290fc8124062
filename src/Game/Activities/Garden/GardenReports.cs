/*
 * Sends the garden's events to analytics, with numbers taken from its data. Skips and harvests are
 * reported from the state before the reply, as that still holds the price and the amounts the
 * player chose from; without such a state nothing is sent. Videos are reported from the state
 * passed in, and button presses by their enum number.
 */
using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Garden;

/// <summary>What analytics gets to know of the garden.</summary>
internal static class GardenReports
{
    private const int GuideRun = 1;

    private static ThinkingMgr Analytics => ThinkingMgr.Instance;

    /// <param name="before">The garden as it was before the reply, like in the methods below.</param>
    public static void RunSkipped(CivilizationTreeGlobalData? before)
    {
        if (before is not null) Analytics.Dispatch(ThinkingEventKey.garden_get_flower_skip, before.openTimes, before.stateBuyDiamond);
    }

    public static void Picked(CivilizationTreeGlobalData? before, CTreeReceiveType type)
    {
        const int plain = 1, doubled = 2;
        if (before is null) return;

        var isFinished = type is CTreeReceiveType.Finished or CTreeReceiveType.FinishedPaid;
        var isDoubled = type is CTreeReceiveType.FinishedPaid or CTreeReceiveType.GrownPaid;
        // Finished harvests take their amount from the stateReceive fields, growing ones from the
        // exist fields. GrownPaid, for example, gives (false, true) and so existBuyFruitNum.
        var number = (isFinished, isDoubled) switch
        {
            (true, false) => before.stateReceiveNum,
            (true, true) => before.stateBuyReceiveNum,
            (false, false) => before.existFruitNum,
            (false, true) => before.existBuyFruitNum,
        };
        // The price is 0 for a plain harvest, and also for a doubled one in the guide's run.
        var price = isDoubled && before.isGuide != GuideRun ? before.existNeedDiamond : 0;
        Analytics.Dispatch(ThinkingEventKey.garden_get_flower, isDoubled ? doubled : plain, price, number);
        if (before.isGuide == GuideRun) Analytics.Dispatch(ThinkingEventKey.garden_guide, 1, 0);
    }

    /// <summary>
    /// The first number is the total less what is left: 5 and 2 give 3. The second adds up the
    /// amounts of all items received.
    /// </summary>
    public static void VideoRewarded(CivilizationTreeGlobalData state) => Analytics.Dispatch(
        ThinkingEventKey.garden_ad, state.adTime - state.adLeftSum, state.itemsReceive.Sum(item => item.itemNum));

    public static void Pressed(GardenButton button) => Analytics.Dispatch(ThinkingEventKey.garden_click, (int)button, 1);
}
