/*
 * Shows the goods and price of one product and starts its purchase. The panel closes on the
 * store's success signal, not on the click, and then the goods fly. Product must be set before
 * OnStart reads it, and State before the panel closes.
 */
using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Hub;

/// <summary>Sells an event's pack for money. The store gives its goods, whatever screen is open.</summary>
public sealed class MoneyPackPanel : Component
{
    public PayProductEnum Product;

    /// <summary>The state that shows this panel.</summary>
    public GameState State;

    public GoodsTile Item = null!;
    public Text PriceText = null!;

    private List<CBagItem> Goods =>
        OfferUi.RewardOf(Product).ConvertAll(goods => new CBagItem { itemId = (int)goods.Type, itemNum = goods.Count });

    protected override void OnStart()
    {
        this.Listen(PayMgr.Instance.PurchaseSucceeded, product =>
        {
            // The signal names the product that was bought, so the purchase of another one leaves
            // this panel open.
            if (product == OfferUi.IdOf(Product)) OnBought();
        });
        Item.ShowCopies(Goods, (tile, item) => tile.Show((GoodsType)item.itemId, item.itemNum));
        PriceLabel.Show(PriceText, Product);
    }

    private void OnBought()
    {
        OnCloseClick();
        EventFlights.Fly(Goods);
    }

    private void OnBuyClick() => OfferUi.Buy(Product, isNeedConfirm: false);

    private void OnCloseClick() => HomeUi.Close(State);
}
