/*
 * Leads from a shortage of energy or props to a purchase: Open shows the dialog for the goods, and
 * Buy checks the diamonds, asks the server and shows what was obtained.
 */
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.TreasureHunt;

/// <summary>Sells energy and props for diamonds.</summary>
internal static class TreasureHuntOffers
{
    private static TreasureHuntManager Hunt => TreasureHuntManager.Instance;

    public static void Open(GoodsType goods)
    {
        var state = goods == GoodsType.Energy ? GameState.BuyEnergyDialog : GameState.TreasureHuntExchangeGoodsPanel;
        // Without an offer, as before the hunt's first reply, nothing opens.
        if (Hunt.OfferOf(goods) is { } offer) UIManager.Instance.ShowUIWithInputData(state, UIGroup.SECOND, offer);
    }

    public static void Buy(TreasureHuntBuyCasePropData offer, int count, Action onBought)
    {
        // An offer of 20 diamonds bought 3 times costs 60; one without a price item costs 0.
        var price = (offer.consumeItemList.FirstOrDefault()?.itemNum ?? 0) * count;
        if (!PlayerDataManager.Instance.CanPay(GoodsType.Diamond, price))
        {
            DiamondPayment.Offer(price);
            return;
        }

        Hunt.Buy(offer, count, reply =>
        {
            // The server may still find too few diamonds after the check above passed, and then
            // the same payment is offered.
            if (reply.Code == NetWorkErrorCode.USER_RESOURCE_NOTENOUGH) DiamondPayment.Offer(price);
            else if (ActivityDialogs.Accept(reply))
            {
                HomeUi.PlaySound("buy");
                EventFlights.Fly(reply.Data!.obtainItemList);
                onBought();
            }
        });
    }
}
