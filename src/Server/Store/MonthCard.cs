using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The month card as the receipts tell it, and its daily reward.</summary>
internal sealed class MonthCard : IMessages
{
    private const int Product = 9;
    private const string Rewards = "monthCard/rewards";

    public void Map(MessageRoutes routes)
    {
        routes.AtLogin(TellEnd);
        routes.On("checkorder/resource/operation?operation=10003", DailyReward);
    }

    public static bool IsRunning(Player player) => End(player, new Receipts(player).Of(Product)) > player.Now;

    private static DateTimeOffset? End(Player player, IEnumerable<Receipt> receipts)
    {
        var end = receipts.Aggregate(0, (end, receipt) => Math.Max(end, player.Days.Of(receipt.Made)) + MonthCardTerms.Days);
        return end == 0 ? null : player.Days.StartOf(end);
    }

    /// <summary>Open receipts are left out: the game extends the card itself when they are delivered.</summary>
    private static void TellEnd(Player player, GoodsSynSendInitSubData sent, GoodsSynInitSubData state)
    {
        var granted = new Receipts(player).Of(Product).Where(receipt => receipt.Rounds > 0);
        state.monthExpireTimestamp = End(player, granted)?.ToUnixTimeMilliseconds() ?? 0;
    }

    /// <summary>Once a day, and not more often than the cards have days: a clock that goes back and forth brings no more.</summary>
    private static Reply<RewardedGoodsData> DailyReward(Player player)
    {
        if (!IsRunning(player)) return NetWorkErrorCode.BUSINESS_ERROR;

        var (paid, today) = (player.Note<PaidPeriods>(Rewards), player.Today);
        if (paid.Period == today || paid.Count >= new Receipts(player).Of(Product).Count * MonthCardTerms.Days)
            return new(NetWorkErrorCode.VIP_REWARD_FAIL, GoodsOperationMessages.Counts(player, player.Now));

        player.Keep(Rewards, new PaidPeriods { Period = today, Count = paid.Count + 1 });
        player.Goods.Add(Goods.Diamond, MonthCardTerms.DailyDiamonds);
        player.Goods.Add(Goods.Tip, MonthCardTerms.DailyTips);
        return GoodsOperationMessages.Counts(player, player.Now);
    }
}
