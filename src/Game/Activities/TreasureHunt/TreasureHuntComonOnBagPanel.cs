/*
 * Offers one fixed pack, listing its goods and price, and closes itself when the store reports
 * that the pack was bought. It only plays the flight of the goods; it does not add them to the
 * player's data.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.TreasureHunt;

/// <summary>Sells a pack of energy and props for money. The store gives its goods, whatever screen is open.</summary>
public sealed class TreasureHuntComonOnBagPanel : Component
{
    private const PayProductEnum Pack = PayProductEnum.TreasureHuntPackage;

    public GoodsTile Item = null!;
    public Text PriceText = null!;

    protected override void OnStart()
    {
        this.Listen(PayMgr.Instance.PurchaseSucceeded, product =>
        {
            // The signal carries the id of whichever product was bought, so others are passed
            // over.
            if (product == OfferUi.IdOf(Pack)) OnBought();
        });
        Item.ShowCopies(OfferUi.RewardOf(Pack), (tile, goods) => tile.Show(goods.Type, goods.Count));
        PriceLabel.Show(PriceText, Pack);
    }

    private void OnBought()
    {
        OnCloseClick();
        // The items are built from the offer itself, merely to tell the flight what to show.
        EventFlights.Fly([.. OfferUi.RewardOf(Pack).Select(goods => new CBagItem { itemId = (int)goods.Type, itemNum = goods.Count })]);
    }

    private void OnBuyClick() => OfferUi.Buy(Pack, isNeedConfirm: false);

    private void OnCloseClick() => HomeUi.Close(GameState.TreasureHuntComonOnBagPanel);
}
