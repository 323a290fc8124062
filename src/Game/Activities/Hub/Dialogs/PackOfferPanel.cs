/*
 * Shows a pack at its present price and sells it for diamonds after a confirmation. Contents and
 * Price are functions, read again after each purchase, so the open panel goes on to the next pack
 * and price.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Hub;

/// <summary>Sells an event's pack for diamonds.</summary>
public sealed class PackOfferPanel : DrawPanel<PackOffer>
{
    public GoodsTile Item = null!;
    public Text PriceText = null!;
    public Text StepText = null!;

    protected override void OnStart() => Show();

    private void Show()
    {
        Item.ShowCopies(Data.Contents(), (tile, item) => tile.Show((GoodsType)item.itemId, item.itemNum));
        PriceText.Text = Texts.Number(Data.Price());
        StepText.Text = Texts.Get(TextId.RisingPrice, Data.Price(), Data.Step);
        // A step of 0 hides the line about the rising price.
        StepText.Owner.SetActive(Data.Step > 0);
    }

    private void OnBuyClick() => DiamondPayment.Confirm(
        Texts.Get(TextId.StoreSpendDiamonds, Data.Price(), 1, Texts.Get(TextId.CombosPack)), Data.Price(), () => Data.Buy(OnBought));

    private void OnBought()
    {
        // The purchase may end after the panel has closed.
        if (this == null) return;

        HomeUi.PlaySound("buy");
        Show();
    }
}
