/*
 * Shows the one way into a round that fits the player's tickets and plays, and pays for it. Every
 * way in, be it a tap, a finished video or a confirmed price, ends in Pay, which asks the server
 * to consume a ticket and starts the round only if the reply is accepted. For diamonds and coins a
 * dialog stands before it, which can lead to buying the currency and then back to the same
 * question.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Ads;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Workshop;

/// <summary>The button that begins a round: free, then for a video or as a VIP player, then for diamonds.</summary>
public sealed class WorkShopStart : Component
{
    private const int TooFewDiamonds = 307;
    /// <summary>
    /// Set from the request until its reply, so a second tap or a video reward cannot consume
    /// another ticket meanwhile.
    /// </summary>
    private bool isPaying;

    public SceneObject FreeBtn = null!;
    public SceneObject VipBtn = null!;
    public SceneObject VideoBtns = null!;
    public SceneObject DiamondBtn = null!;
    public SceneObject TomorrowBtn = null!;
    public Text DiamondPrice = null!;
    public Text CoinPrice = null!;

    private static WorkShopManager Manager => WorkShopManager.Instance;

    /// <summary>
    /// Before the server has answered, an empty object stands in, so prices can be read without a
    /// null check.
    /// </summary>
    private static WorkShopResData Data => Manager.Data ?? new();

    public void Show()
    {
        // The conditions exclude each other, so at most one of the five is on. With no ticket, 2
        // plays left and no VIP status, only VideoBtns shows; with no plays either, it is
        // DiamondBtn while tickets are for sale.
        var (hasTicket, hasPlay, isSold) = (Manager.FreeTickets > 0, Manager.PlaysLeft > 0, Manager.TicketsForSale > 0);
        FreeBtn.SetActive(hasTicket);
        VipBtn.SetActive(!hasTicket && hasPlay && OverAllActivityBase.IsVip);
        VideoBtns.SetActive(!hasTicket && hasPlay && !OverAllActivityBase.IsVip);
        DiamondBtn.SetActive(!hasTicket && !hasPlay && isSold);
        TomorrowBtn.SetActive(Manager.Data is not null && !hasTicket && !hasPlay && !isSold);
        (DiamondPrice.Text, CoinPrice.Text) = (Texts.Number(Data.diamondTimes), Texts.Number(Data.deductGold));
    }

    /// <summary>The video was seen to its end.</summary>
    protected override void OnStart() => this.Listen(AdsMgr.Instance.VideoRewarded, kind =>
    {
        // Videos are watched for other rewards too; only these four kinds pay for a round.
        if (kind is WatchVideoRewardType.WorkShop_EnterLevel or WatchVideoRewardType.WorkShop_Qrague or WatchVideoRewardType.WorkShop_Lion
            or WatchVideoRewardType.WorkShop_PioneerVillage) Pay(WorkShopTicketType.Video, 1, report: 2);
    });

    private void OnClickFree() => Pay(WorkShopTicketType.Free, 1, report: 1);

    /// <summary>
    /// A VIP player uses the same ticket type as a video, without watching one; report 0 keeps it
    /// out of the entry event.
    /// </summary>
    private void OnClickVip() => Pay(WorkShopTicketType.Video, 0, report: 0);

    private void OnClickDiamonds()
    {
        var price = Data.diamondTimes;
        // Diamonds draw on the tickets for sale, whereas coins below draw on the daily plays that
        // videos and VIP players also use. After buying diamonds the handler runs again and reads
        // the price anew.
        Ask(Texts.Get(TextId.TicketForDiamonds, price), Manager.TicketsForSale, Data.ticketsSum, GoodsType.Diamond, price,
            () => Pay(WorkShopTicketType.Diamonds, price, report: 4), () => WorkShopPayment.OfferDiamonds(price, OnClickDiamonds));
    }

    private void OnClickCoins()
    {
        var price = Data.deductGold;
        Ask(Texts.Get(TextId.PlayForCoins, price, 1), Manager.PlaysLeft, WorkShopManager.PlaysADay, GoodsType.Coin, price,
            () => Pay(WorkShopTicketType.Coins, price, report: 3), () => WorkShopPayment.OfferCoins(price, OnClickCoins));
    }

    private static void Ask(string question, int left, int limit, GoodsType goods, int price, Action pay, Action offerMore) =>
        HomeUi.Open<ExchangeByCurrencyDialog>(GameState.ExchangeByCurrencyDialog, UIGroup.SECOND).OrNone()?.Init(
            question, Texts.Get(TextId.PlaysLeftToday, left, limit), pay, offerMore, goodSType: goods, goodsNum: price,
            scene: null, gain: RewardPicture.IconOf(GoodsType.WorkShopTicket));

    /// <param name="report">The way in, for analytics; 0 is not reported.</param>
    private void Pay(WorkShopTicketType type, int price, int report)
    {
        if (isPaying) return;
        if (!Manager.IsCanJoin())
        {
            ActivityDialogs.Tell(Texts.Get(TextId.ActivityBarred));
            return;
        }

        isPaying = true;
        // Only the type goes to the server; the price is used just for the reports below.
        Manager.RequestConsumeTickets(type, reply =>
        {
            isPaying = false;
            // Nothing is reported and no round starts on a refusal.
            if (!Accept(reply)) return;
            if (report > 0) ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_workshop_enter, report, price);
            // The diamond price becomes part of the event name, so a price of 50 sends ticket_50,
            // while coins share one name.
            if (type is WorkShopTicketType.Coins or WorkShopTicketType.Diamonds)
                Manager.SendAfData(type == WorkShopTicketType.Coins ? "ticket_coin" : $"ticket_{price}");
            WorkShopManager.StartRound();
        });
    }

    /// <summary>A refused ticket is told with its reason.</summary>
    private static bool Accept(NetReply reply)
    {
        // Only codes with a wording of their own for tickets are listed; the code for too few
        // materials is told here as too few coins.
        var reason = reply.Code switch
        {
            NetWorkErrorCode.INVALID_PARAM => TextId.WorkshopRefused,
            NetWorkErrorCode.DB_ERROR => TextId.WorkshopServerBusy,
            NetWorkErrorCode.WORKSHOP_MATERIAL_NOTENOUGH => TextId.ShopTooFewCoins,
            TooFewDiamonds => TextId.GoodsTooFewDiamonds,
            _ => 0,
        };
        // Zero means that no such wording exists, which includes success, so the manager's general
        // check gives the verdict.
        if (reason == 0) return WorkShopManager.Accept(reply);
        ActivityDialogs.Tell(Texts.Get(reason, reply.Code));
        return false;
    }
}
