/*
 * Carries a reply's diamonds, coins, card places and statistics into the player's data before the
 * manager raises Changed. A successful draw passes through BookDraw first, which books won and
 * spent diamonds as separate amounts. AdoptCounts then takes over the totals, as it does for other
 * replies that bring a state.
 */
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Lottery;

/// <summary>Books the lottery's replies before any screen shows them, so that closing a screen loses nothing.</summary>
internal static class LotteryBooking
{
    private const int DiamondsGained = (int)ThinkingDiamondsProductScene.Diamonds_CharacterLottery;
    private const int DiamondsSpent = (int)ThinkingDiamondsConsumeScene.Diamond_CharacterLottery;
    private const int CoinsGained = (int)ThinkingCoinsProductScene.Coins_CharacterLottery;

    public static readonly GoodsScenes Scenes = new(CoinsGained, Tips: (int)ThinkingTipsProductScene.Tips_CharacterLottery);

    public static void BookDraw(CharLotteryConfigData data, int price)
    {
        var won = data.Drawn.Where(card => card.goods == (int)GoodsType.Diamond).Sum(card => card.goodsNum);
        // With 50 diamonds won at a price of 30, the total rises by only 20, so both amounts are
        // passed along with it. A negative total is not booked.
        if (data.diamond >= 0)
            PlayerDataManager.Instance.SetGoodsWithAddAndConsume(GoodsType.Diamond, (int)data.diamond, won, price,
                DiamondsGained, DiamondsSpent);
        if (data.type.UsesFreeCard) UseFreeCard();

        // Arrange looks up each turned card by its id and throws if one has no place, so the
        // places are stored before screens hear of the reply.
        LotteryKeys.Positions = LotteryPositions.OfTurned(data, LotteryKeys.Positions);
        Report(data, price);
    }

    public static void AdoptCounts(CharLotteryConfigData data)
    {
        // Only the new total is known here, so its direction picks the scene: a rise counts as
        // gained, anything else as spent.
        DrawGoods.Adopt(GoodsType.Diamond, data.diamond,
            data.diamond > DrawGoods.CountOf(GoodsType.Diamond) ? DiamondsGained : DiamondsSpent);
        DrawGoods.Adopt(GoodsType.Coin, data.coin, CoinsGained);
    }

    private static void UseFreeCard()
    {
        // A ticket counts towards the daily task when the free card is used, not when it is
        // earned. Clearing both flags keeps it from counting twice.
        if (LotteryKeys.OwesAdTicket.Value) DailyTaskManager.Instance.AddDailyTaskCount(DailyTaskNewType.WatchVideoAd);
        LotteryKeys.HadWatchAd.Value = LotteryKeys.OwesAdTicket.Value = false;
    }

    private static void Report(CharLotteryConfigData data, int price)
    {
        const int freeFlip = 1, paidFlip = 2, piece = 1, otherGoods = 2, all = 3;
        var (drawn, turned) = (data.Drawn, data.Turned.Count);
        var flip = data.type.IsAll ? all : data.type.UsesFreeCard ? freeFlip : paidFlip;
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.luckydraw_flip, flip, price, drawn.Count);

        // A single card reports its goods and how many cards are now turned. Otherwise the number
        // is that of the draw's first card: 10 turned after drawing 6 gives 10 - 6 + 1 = 5.
        var (kind, goods, number) = !data.type.IsAll && drawn is [var card]
            ? (card.Prize.Character is null ? otherGoods : piece, card.goods, turned)
            : (all, -1, turned - drawn.Count + 1);
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.luckydraw_reward, kind, goods, number);
    }
}
