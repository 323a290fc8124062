/*
 * Shows how many tickets are left and runs the purchase of more as a loop. ShowBuyPlayCount picks
 * the price and asks, Pay checks the balance and sends the request, and OnBought handles the reply
 * and offers the next ticket while there is room for one. The price is kept in a field between
 * these steps, so it must be set before the question and stay unchanged until the purchase is
 * reported. Declining the offer that helps a player who is short also leads back to the question.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>The player's tickets, and the sale of more: one after another, at rising prices, while a day's tickets are not full.</summary>
public sealed class ArenaTicketSale : Component
{
    /// <summary>From this price on, diamonds are reported as the dear tickets.</summary>
    private const int LastTickets = 5;

    /// <summary>
    /// Set just before the question is asked, then read by PriceText, Pay and Report. The request
    /// itself doesn't carry it.
    /// </summary>
    private (GoodsType Currency, int Count) price;
    /// <summary>
    /// True from sending a request until its reply, so that a second confirmation in between sends
    /// nothing.
    /// </summary>
    private bool isBuying;

    public Text RestPlayCountText = null!;
    public SceneObject BuyCountBtn = null!;
    public SceneObject ChallengeTimesRedDot = null!;

    private static ArenaManager Arena => ArenaManager.Instance;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    /// <summary>
    /// Needs a season to be present. ArenaPanel.Refresh and ArenaMatchStart both check for one
    /// before they call in here.
    /// </summary>
    private static ArenaGloableMessageData Season => Arena.Season!;

    public void Refresh()
    {
        var (left, most) = (Season.LeftTicketCount, Arena.GetEveryDayMaxTicketCount());
        RestPlayCountText.Text = $"{left}/{most}";
        BuyCountBtn.SetActive(left < most);
        ShowDot();
    }

    /// <summary>Offers the next ticket, or tells why there is none.</summary>
    public void ShowBuyPlayCount()
    {
        if (TellIfClosed()) return;

        // Example: with 8 for sale in all and 3 open to the player, having bought 2 offers the
        // third, having bought 3 leads to the VIP offer with 5 left, and having bought 8 ends the
        // sale for today.
        var (bought, open, all) = (Season.HadBuyTicketCount, Arena.CanBuyTicketCount(), Arena.BuyTicketMaxCount());
        var left = all - bought;
        var today = $"\n\n({Texts.Labelled(TextId.KeysLeftToday, $"{left}/{all}")})";
        // Tested before the player's own limit, or someone who has bought them all would be sent
        // to the VIP offer for nothing.
        if (left <= 0)
        {
            var end = Season.LeftTicketCount > 0 ? TextId.TowerNoTicketsForSale : TextId.ArenaTicketsUsed;
            HomeUi.Tell(Texts.Get(end) + today, Texts.Get(TextId.Tomorrow));
        }
        else if (bought >= open) HomeUi.Ask(Texts.Get(TextId.ArenaVipTickets, left) + today, VipOffer.Open, height: 90);
        else
        {
            // Prices are asked for by the ticket's number, counted from 1, hence the one added to
            // those already bought. Only the first cost is used.
            price = Arena.BuyTicketNeedGoodsNum(bought + 1)?.Select(cost => (cost.Key, cost.Value)).FirstOrDefault() ?? default;
            HomeUi.Ask(Texts.Get(TextId.ArenaBuyTicket, PriceText()) + today, Pay, yesText: Texts.Get(TextId.BuyIt), height: 90);
        }
    }

    /// <summary>True between two seasons and while places are counted, when nobody can play.</summary>
    internal static bool TellIfClosed()
    {
        if (Arena.IsRemoteNotOpen()) HomeUi.Toast(TextId.ArenaNotStarted);
        else if (Season.ArenaState == ArenaStatus.SETTLE_ACCOUNTS) HomeUi.Toast(TextId.ArenaCounting);
        else return false;
        return true;
    }

    protected override void OnStart()
    {
        this.Listen(Arena.TicketsChanged, ShowDot);
        this.Listen(Arena.TicketBuyAnswered, OnBought);
    }

    /// <summary>
    /// Also runs by itself on TicketsChanged, so the dot can change without the count being
    /// rewritten.
    /// </summary>
    private void ShowDot() => ChallengeTimesRedDot.SetActive(
        Arena.GetArenaState() == ArenaStatus.OPENING && Arena.IsOpen() == ArenaOpenState.OPEN && Arena.GetLeftTicketCount() > 0);

    private string PriceText() => price.Currency == GoodsType.Diamond
        ? $"<color=#1F6F92>{Texts.Number(price.Count)} {Texts.Get(TextId.SaveDiamonds)}</color>"
        : $"<color=#A8610C>{Texts.Number(price.Count)} {Texts.Get(TextId.SaveCoins)}</color>";

    private void Pay()
    {
        // Both ways out of the shortage offer return to the question, which works out the price
        // and the limits afresh.
        if (!Player.CanPay(price.Currency, price.Count))
            ArenaShortage.Offer(price.Currency, price.Count, ShowBuyPlayCount, ShowBuyPlayCount);
        else if (!isBuying)
        {
            isBuying = true;
            Arena.RequestBuyTicket();
        }
    }

    private void OnBought(RemoteCallBackState state, ArenaRequestBuyTicketDataParse? reply)
    {
        // Cleared before the branches, because some of them lead back to Pay, which would
        // otherwise ignore the next purchase.
        isBuying = false;
        if (reply is null)
        {
            // The server may have sold the ticket all the same.
            Arena.RenewSeason(() => this.OrNone()?.Refresh());
            return;
        }

        switch (reply.code)
        {
            case 0:
                Refresh();
                // Must come before the next offer, which overwrites the price that is being
                // reported.
                Report();
                var hasMore = Season.HadBuyTicketCount < Arena.BuyTicketMaxCount();
                if (hasMore && Season.LeftTicketCount < Arena.GetEveryDayMaxTicketCount()) ShowBuyPlayCount();
                break;
            case NetWorkErrorCode.USER_DIAMOND_NOTENOUGH:
                // Pay checks the balance again, so a retry by a player who is known to be short
                // goes to the shortage offer instead of the server.
                RequestDialogs.AskToRetry(TextId.RequestFailed, Pay);
                break;
            case NetWorkErrorCode.USER_REQUEST_REPEAT:
                Refresh();
                ArenaDialogs.Tell(TextId.TowerNoTicketsForSale);
                break;
            case NetWorkErrorCode.USER_RESOURCE_NOTENOUGH:
                ArenaDialogs.Tell(TextId.ShopTooFewCoins);
                break;
            default:
                ArenaDialogs.Tell(TextId.RequestFailed, TextId.LeaveWheel, Leave);
                break;
        }
    }

    private void Report()
    {
        // Compares the number of tickets still for sale, not a price. With 8 in all, 3 bought
        // leaves 5 and reports "diamond"; 4 bought leaves 4 and reports "diamond1". Coins are
        // reported as "coin" either way.
        var isLast = Arena.BuyTicketMaxCount() - Season.HadBuyTicketCount < LastTickets;
        var (name, type) = price.Currency == GoodsType.Coin ? ("coin", 1) : isLast ? ("diamond1", 3) : ("diamond", 2);
        OstrelMgr.Instance.SendAfData($"Arena_buyticket_{name}", "1");
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.Arena_buyticket, type, price.Count);
    }

    private static void Leave()
    {
        HomeUi.Close(GameState.ArenaPanel);
        UIManager.Instance.ShowUI(GameState.ExplorePanel);
    }
}
