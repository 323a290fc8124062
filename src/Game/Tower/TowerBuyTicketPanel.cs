/*
 * Sells a ticket for the tower that comes as the panel's data. Open turns the player away with a
 * message or shows the panel; Init then reads the offer from TowerDataManager and keeps tower and
 * price for the confirm button. A good reply to the purchase ends in OnBought, which closes the
 * panel and shows what was bought.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Tower;

/// <summary>Sells one ticket, which costs more with every purchase of the day.</summary>
public sealed class TowerBuyTicketPanel : DataPanelBase
{
    private TowerAttributeValue tower;
    /// <summary>
    /// Kept from Init on, because BuyTicket stores the next offer before it calls OnBought, which
    /// still has to report the price of this purchase.
    /// </summary>
    private CBagItem price = new();

    public RewardPicture TicketIcon = null!;
    public RewardPicture PriceIcon = null!;
    public Text PriceText = null!;
    public Text BodyText = null!;
    public Text LeftTimeText = null!;

    private static TowerDataManager Towers => TowerDataManager.Instance;

    private bool IsSky => tower == TowerAttributeValue.Activity;

    /// <summary>Says so when no ticket is left for today.</summary>
    public static void Open(TowerAttributeValue tower)
    {
        // Before a reply has brought an offer this is an empty one with Left 0, so the panel stays
        // closed.
        var offer = Towers.TicketOfferOf(tower);
        if (tower == TowerAttributeValue.Activity && Towers.IsEnd()) HomeUi.Tell(Texts.Get(TextId.ActivityEnded));
        else if (offer.Left < 1) HomeUi.Tell(Texts.Get(TextId.TowerNoTicketsForSale));
        else UIManager.Instance.ShowUIWithInputData(GameState.TowerBuyTicketPanel, UIGroup.SECOND, tower);
    }

    public override void Init(object? data)
    {
        if (data is not TowerAttributeValue shown) return;

        tower = shown;
        var offer = Towers.TicketOfferOf(tower);
        price = offer.Price;
        TicketIcon.ShowGoods(TowerDataManager.TicketOf(tower));
        PriceIcon.ShowGoods((GoodsType)price.itemId);
        PriceText.Text = Texts.Number(price.itemNum);
        BodyText.Text = Texts.Get(IsSky ? TextId.TowerTickets : TextId.PropertyTickets);
        LeftTimeText.Text = Texts.Get(TextId.TowerTicketsLeft, offer.Left, offer.ForSale);
    }

    public override void Reset()
    {
    }

    private void ConfirmBtnClick()
    {
        // A price of 50 with 30 owned leaves 20 missing and leads to the shortage offer; zero or
        // less goes on to buy.
        var missing = price.itemNum - PlayerDataManager.Instance.GetGoods((GoodsType)price.itemId);
        if (missing > 0) CoinShortage.Offer(missing, smallest: 0);
        else Towers.BuyTicket(tower, OnBought);
    }

    private void OnBought(TowerBuyTicketData bought)
    {
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.tower_buyticket, 1, (int)tower, price.itemNum);
        CloseUi();
        UIManager.Instance.ShowCommonRewardPanel([.. bought.awardList]);
    }

    private void CloseUi() => UIManager.Instance.HideUI(GameState.TowerBuyTicketPanel);
}
