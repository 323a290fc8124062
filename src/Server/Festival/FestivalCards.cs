/*
 * Offers, pays and describes the diamond cards, whose progress is kept by the funds loaded here
 * for the player and the round. Buying needs the first tab open; claiming depends on the card
 * alone.
 */
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The diamond cards. They go on paying after the festival in which they were bought.</summary>
internal sealed class FestivalCards(Festival festival)
{
    private readonly List<Fund> cards = Fund.Cards(festival.Player, festival.Round);

    public bool HasClaimable => cards.Exists(card => card.CanClaim);

    public bool IsSoldOut(int product) =>
        cards.Exists(card => card.Row.Price == product && !(card.CanBuy && festival.IsFirstTabOpen));

    public List<GiftPackList> Describe() => cards.ConvertAll(Describe);

    /// <summary>Pays today's diamonds of those cards that have some left, and answers which these are.</summary>
    public List<int> Claim(List<int> ids)
    {
        // The due cards are listed before any is paid, so the answer still names them afterwards.
        // A repeated id pays once, and a card that is not due is passed over.
        var due = cards.FindAll(card => ids.Contains(card.Row.Id) && card.CanClaim);
        foreach (var item in due.SelectMany(card => card.TakeDay())) festival.Bill.Give(item.itemId, item.itemNum);
        return due.ConvertAll(card => card.Row.Id);
    }

    public bool Exists(int id) => cards.Exists(card => card.Row.Id == id);

    private GiftPackList Describe(Fund card)
    {
        // With 300 at first and 100 daily for 30 days, the total is 3300; with 10 days left, 300 +
        // 100 * 20 = 2300 has accrued. More days left than the cycle has count as none passed.
        var (first, daily) = (Diamonds(card.Row.RewardFirstGoodsTeam), Diamonds(card.Row.RewardDailyGoodsTeam));
        var days = card.Row.CycleDays;
        return new()
        {
            id = card.Row.Id,
            type = card.CanClaim ? GiftPackList.Claimable
                : card.DaysLeft > 0 ? GiftPackList.ReceivedToday
                : card.WasBoughtLately ? GiftPackList.AllReceived
                : GiftPackList.NotBought,
            surplusTime = card.DaysLeft,
            firstDiamond = first,
            dailyDiamond = daily,
            totalDiamond = first + (daily * days),
            accumulativeDiamond = card.WasBought ? first + (daily * Math.Max(days - card.DaysLeft, 0)) : 0,
        };
    }

    /// <summary>
    /// Other goods in the team are left out of the sum.
    /// </summary>
    private int Diamonds(int team) =>
        StoreGoods.Team(festival.Player, team).Where(item => item.itemId == Goods.Diamond).Sum(item => item.itemNum);
}
