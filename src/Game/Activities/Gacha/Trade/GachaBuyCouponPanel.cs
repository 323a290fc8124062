/*
 * Quotes a number of tickets in diamonds and buys them. Init must come first, as it takes the
 * number that the texts and the buy button share; the purchase is given a callback that closes the
 * panel, then reports and announces the tickets.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Activities.Gacha;

/// <summary>Sells tickets for diamonds; its data is their number.</summary>
public sealed class GachaBuyCouponPanel : DataPanelBase
{
    public Text BuyDescText = null!;
    public Text TicketText = null!;
    public Text PriceText = null!;

    private int buyCouponNum;

    private static GachaManager Gacha => GachaManager.Instance;

    private static int TicketPrice => Gacha.Config?.ticketPrice ?? 0;

    public override void Init(object? data)
    {
        // Data that is not an int, null included, counts as one ticket. At a ticket price of 20, 3
        // tickets show a price of 60.
        buyCouponNum = data as int? ?? 1;
        TicketText.Text = Texts.Times(buyCouponNum);
        PriceText.Text = Texts.Number(TicketPrice * buyCouponNum);
        BuyDescText.Text = Texts.Get(TextId.DiamondsForTickets, TicketPrice * buyCouponNum, buyCouponNum);
    }

    public override void Reset()
    {
    }

    private void OnBuyBtnCallBack() => Gacha.Tickets.Buy(buyCouponNum, TicketPrice, () =>
    {
        OnCloseBtnCallBack();
        GachaReports.Tickets(GachaReports.ForDiamonds, buyCouponNum);
        Gacha.AnnounceBought(buyCouponNum, 0);
    });

    private void OnCloseBtnCallBack() => UIManager.Instance.HideUI(GameState.GachaBuyCouponPanel);
}
