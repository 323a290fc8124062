/*
 * Reports changes in the player's goods. HandleGoodsThinkingData takes one gain or expense, raises
 * the player data's signal and dispatches the event found in goodsEvents;
 * HandleGoodsCountThinkingData takes the new total and sets the user property found in
 * goodsCounts. The two tables cover different goods, so a type can have a count but no events.
 */
using System.Collections.Frozen;

namespace Brenvale.Game.Kits;

/// <summary>What the player gains, spends and owns.</summary>
public sealed partial class ThinkingMgr
{
    /// <summary>
    /// A type that is missing here, such as MysteryToken, still raises its signal but dispatches no
    /// event.
    /// </summary>
    private static readonly FrozenDictionary<GoodsType, (ThinkingEventKey Spent, ThinkingEventKey Gained)> goodsEvents =
        new Dictionary<GoodsType, (ThinkingEventKey, ThinkingEventKey)>
        {
            [GoodsType.Diamond] = (ThinkingEventKey.Diamonds_consume, ThinkingEventKey.Diamonds_product),
            [GoodsType.Coin] = (ThinkingEventKey.Coins_consume, ThinkingEventKey.Coins_product),
            [GoodsType.Tip] = (ThinkingEventKey.Tips_consume, ThinkingEventKey.Tips_product),
            [GoodsType.Delay] = (ThinkingEventKey.Delaydrops_consume, ThinkingEventKey.Delaydrops_product),
            [GoodsType.AutoFinishLevel] = (ThinkingEventKey.AutoFinishLevel_consume, ThinkingEventKey.AutoFinishLevel_product),
        }.ToFrozenDictionary();

    /// <summary>
    /// Charactor_UpLevel and Charactor_UpStar must stay in this table:
    /// UpdateReportNoteAndBagAssertInfo indexes it directly and would throw without them.
    /// </summary>
    private static readonly FrozenDictionary<GoodsType, ThinkingPropertyKey> goodsCounts = new Dictionary<GoodsType, ThinkingPropertyKey>
    {
        [GoodsType.Diamond] = ThinkingPropertyKey.asset_diamond,
        [GoodsType.Coin] = ThinkingPropertyKey.asset_coin,
        [GoodsType.Tip] = ThinkingPropertyKey.asset_tip,
        [GoodsType.Delay] = ThinkingPropertyKey.asset_delay,
        [GoodsType.AutoFinishLevel] = ThinkingPropertyKey.asset_auto,
        [GoodsType.GaCha_Wish_1] = ThinkingPropertyKey.asset_gacha_tickets,
        [GoodsType.DailyGacha_Ticket] = ThinkingPropertyKey.asset_reel_tickets,
        [GoodsType.Charactor_UpLevel] = ThinkingPropertyKey.asset_bag,
        [GoodsType.Charactor_UpStar] = ThinkingPropertyKey.asset_notebook,
        [GoodsType.MysteryToken] = ThinkingPropertyKey.asset_mystery_coin,
    }.ToFrozenDictionary();

    /// <summary>
    /// Tells of every gain and expense. Features count by the player data's signals, which are raised whether or not anything is
    /// tracked.
    /// </summary>
    /// <param name="scene">The scene in which the goods were gained or spent.</param>
    public void HandleGoodsThinkingData(GoodsType type, int value, int scene, bool isConsume)
    {
        // The signal comes before the table lookup, so listeners also hear of goods that have no
        // event.
        var player = PlayerDataManager.Instance;
        (isConsume ? player.GoodsSpent : player.GoodsGained).Raise(type, value);
        // The scene goes before the amount: 50 coins spent on Coins_ChangeNameScene dispatch
        // Coins_consume with 5 and 50.
        if (goodsEvents.TryGetValue(type, out var keys)) Dispatch(isConsume ? keys.Spent : keys.Gained, scene, value);
    }

    /// <summary>Notes how many the player has now.</summary>
    public void HandleGoodsCountThinkingData(GoodsType type, int count)
    {
        // Diamonds and coins are reported twice, as an event with the type's number and as a user
        // property.
        if (type is GoodsType.Diamond or GoodsType.Coin) Dispatch(ThinkingEventKey.goods_number, (int)type, count);
        if (goodsCounts.TryGetValue(type, out var property)) DispatchUserProperties(property, count);
    }

    /// <summary>
    /// Only these two types pass; others are ignored, and no goods_number event is sent.
    /// </summary>
    public void UpdateReportNoteAndBagAssertInfo(GoodsType goodsType, int val)
    {
        if (goodsType is GoodsType.Charactor_UpStar or GoodsType.Charactor_UpLevel) DispatchUserProperties(goodsCounts[goodsType], val);
    }
}
