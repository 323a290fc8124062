/*
 * Keeps the player's arena counts readable between replies, mostly as stored values behind a
 * getter and a setter. Tokens are held twice, as goods of the player and as a stored copy, and
 * SetTokens writes both. Tickets, likes and ChangeCurrentTokens raise a signal after the change,
 * so listeners read the new count. The ticket prices and limits come from the rows of a config
 * table.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Progress;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>The player's tickets, tokens, honor and likes between two replies of the server.</summary>
public sealed partial class ArenaManager
{
    private const int VipOnly = 1;

    private readonly AccountLocal<int> likesLeft = new();

    private static List<BattleArea_ArenaBuyTicketConsume> TicketSales =>
        LocalModelManager.Instance.BattleArea_ArenaBuyTicketConsume.GetAllBeans();

    public ArenaStatus GetArenaState() => (ArenaStatus)ArenaKeys.State.Value;

    /// <summary>
    /// Only stores the state and raises no signal.
    /// </summary>
    public void SetArenaState(ArenaStatus state) => ArenaKeys.State.Value = (int)state;

    public int GetLeftTicketCount() => ArenaKeys.Tickets.Value;

    public void SetLeftTicketCount(int count)
    {
        // The same count again raises no signal, so listeners are not called for nothing.
        if (GetLeftTicketCount() == count) return;

        ArenaKeys.Tickets.Value = count;
        TicketsChanged.Raise();
    }

    public void ChangeLeftTicketCount(int changeCount) => SetLeftTicketCount(GetLeftTicketCount() + changeCount);

    /// <summary>The tickets of a day; as long as so many are left, none are sold.</summary>
    public int GetEveryDayMaxTicketCount() => ArenaDay.FreeTickets;

    /// <summary>
    /// Each row of the table is one ticket of the day, and its Id is the ticket's number.
    /// </summary>
    public int BuyTicketMaxCount() => TicketSales.Count;

    /// <summary>
    /// These rows are taken off for players without VIP: of 10 rows with 3 for VIP, such a player
    /// may buy 7.
    /// </summary>
    public int VipAdditionCanBuyTicketCount() => TicketSales.Count(sale => sale.Stint == VipOnly);

    /// <summary>The tickets that this player may buy in a day.</summary>
    public int CanBuyTicketCount() =>
        BuyTicketMaxCount() - (VipDataManager.Instance.IsVip() ? 0 : VipAdditionCanBuyTicketCount());

    /// <param name="buyTicketCount">Which ticket of the day, from 1.</param>
    public Dictionary<GoodsType, int>? BuyTicketNeedGoodsNum(int buyTicketCount) =>
        TicketSales.Find(sale => sale.Id == buyTicketCount) is { } sale
            ? GoodItemsManager.Instance.ParseGoodsTeamByIdToDic(sale.Consume)
            : null;

    /// <summary>The likes that the player can still give today.</summary>
    public int GetLeftLikeCount() => likesLeft.Value;

    public void SetLeftLikeCount(int leftTimes)
    {
        likesLeft.Value = leftTimes;
        // Raised even when the number is the same, unlike the signal for tickets.
        LikesChanged.Raise();
    }

    /// <summary>
    /// Likes that are left raise no badge outside the opening state, for example while ranks are
    /// settled.
    /// </summary>
    public bool CanShowLikeRedPoint() => GetArenaState() == ArenaStatus.OPENING && GetLeftLikeCount() > 0;

    /// <summary>
    /// Reads the player's goods, not the stored copy.
    /// </summary>
    public int GetCurrentTokens() => Player.GetGoods(GoodsType.BattleAreaToken);

    /// <summary>A negative count is ignored, as for the other tokens.</summary>
    public void SetCurrentTokens(int tokens) => SetTokens(ArenaKeys.TokenCopy, GoodsType.BattleAreaToken, tokens);

    public void ChangeCurrentTokens(int changeNum)
    {
        // The sum passes the check for negative counts: 30 tokens with a change of -50 would give
        // -20, so the count stays 30. The signal below is raised in either case.
        SetCurrentTokens(GetCurrentTokens() + changeNum);
        TokensChanged.Raise();
    }

    /// <summary>The tokens left from past seasons.</summary>
    public int GetToken2() => Player.GetGoods(GoodsType.BattleAreaToken2);

    public void SetToken2(int tokens) => SetTokens(ArenaKeys.Token2Copy, GoodsType.BattleAreaToken2, tokens);

    /// <summary>
    /// GoodsType.None keeps star tokens out of the player's goods, so the stored value is their one
    /// record here.
    /// </summary>
    public void SetStarToken(int tokens) => SetTokens(ArenaKeys.StarTokens, GoodsType.None, tokens);

    public void UpdateFallRewardItem(CBagItem? bonusItem) => Adopt(bonusItem);

    public int GetArenaShopWeeklyHasBuyCountById(int shopConfigId) => ArenaKeys.BoughtThisWeek(shopConfigId).Value;

    public void SetArenaShopWeeklyHasBuyCountById(int shopConfigId, int number) => ArenaKeys.BoughtThisWeek(shopConfigId).Value = number;

    public int GetArenaShopWeeklyHasBuyTotalCountById(int shopConfigId) => ArenaKeys.BoughtInAll(shopConfigId).Value;

    public void SetArenaShopWeeklyHasBuyTotalCountById(int shopConfigId, int number) => ArenaKeys.BoughtInAll(shopConfigId).Value = number;

    public int GetSessionMaxTier() => ArenaKeys.BestTier.Value;

    public void SetSessionMaxTier(int tier) => ArenaKeys.BestTier.Value = tier;

    public int GetWeekMaxTier() => ArenaKeys.BestTierOfWeek.Value;

    public void SetWeekMaxTier(int tier)
    {
        // The daily task learns the tier here, so writing the stored value directly would leave
        // the task behind.
        DailyTaskManager.Instance.UpdateDailyTaskCount(DailyTaskNewType.ArenaMaxTier, tier);
        ArenaKeys.BestTierOfWeek.Value = tier;
    }

    public int GetCurrentHonorScore() => ArenaKeys.Honor.Value;

    public void SetCurrentHonorScore(int score) => ArenaKeys.Honor.Value = score;

    public int GetCurrentRank() => ArenaKeys.Rank.Value;

    public void SetCurrentRank(int rank) => ArenaKeys.Rank.Value = rank;

    /// <summary>Bought tickets and those from gifts are used after the free ones of the day.</summary>
    private void LimitGiftTickets()
    {
        // Gift and bought tickets are part of the tickets left and can't exceed them. With 5 left,
        // 7 become 5, while 3 stay 3.
        if (Player.GetGoods(GoodsType.Arena_Ticket) > GetLeftTicketCount()) Player.SetGoods(GoodsType.Arena_Ticket, GetLeftTicketCount());
    }

    private void StoreBuyCount(ArenaShopBuyCount bought)
    {
        // Both numbers are totals and replace the stored ones; nothing is added up.
        SetArenaShopWeeklyHasBuyCountById(bought.shopConfigId, bought.number);
        SetArenaShopWeeklyHasBuyTotalCountById(bought.shopConfigId, bought.totalBuyNum);
    }

    private static void SetTokens(StoredInt copy, GoodsType goods, int count)
    {
        // A negative count leaves both the copy and the goods untouched.
        if (count < 0) return;

        copy.Value = count;
        if (goods != GoodsType.None) Player.SetGoods(goods, count);
    }
}
