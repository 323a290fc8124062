/*
 * Init keeps the server's offer and shows its energy and first cost, and OnBuyClick buys one case
 * of it, with the pause started by the onBought callback.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.TreasureHunt;
using Brenvale.Protocol;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>Sells a case of energy for the treasure hunt, at the price that its server sets.</summary>
public sealed class BuyEnergyDialog : DataPanelBase
{
    private readonly PurchasePause pause = new();
    private TreasureHuntBuyCasePropData? offer;

    public Text InfoTxt = null!;
    public Text PriceText = null!;

    public override void Init(object? data)
    {
        // Data of another type, or an offer without a cost, is ignored: the earlier offer and
        // texts stay.
        if (data is not TreasureHuntBuyCasePropData { consumeItemList: [var cost, ..] } next) return;

        offer = next;
        PriceText.Text = Texts.Number(cost.itemNum);
        InfoTxt.Text = Texts.Get(TextId.StoreEnergyOffer, next.energySum, cost.itemNum);
    }

    public override void Reset()
    {
    }

    public void OnBuyClick()
    {
        if (offer is not null && !pause.IsRunning) TreasureHuntOffers.Buy(offer, 1, onBought: pause.Start);
    }

    public void OnCancelClick() => Panels.HideUI(GameState.BuyEnergyDialog);
}
