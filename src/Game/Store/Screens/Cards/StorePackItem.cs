using Brenvale.Engine;
using Brenvale.Game.Framework;
using static Brenvale.Game.Store.OfferUi;

namespace Brenvale.Game.Store;

/// <summary>A card that sells the goods of one product for money; they fly to the top bar when it was bought.</summary>
public class StorePackItem : Component
{
    public PayProductEnum Product;
    public PurchaseEnterType EnterType;

    /// <summary>The offer place that counts the purchase, if any.</summary>
    public PushScene Scene;

    public Text Count = null!;
    public Text Price = null!;

    public virtual void BuyClickHandler() => Buy(Product, EnterType);

    protected override void OnCreated()
    {
        Count.Text = string.Join(" + ", RewardOf(Product).Select(goods => Texts.Times(goods.count)));
        PriceLabel.Show(Price, Product);
        this.ListenToNotice(PurchaseSucceeded, OnPurchased);
    }

    private void OnPurchased(Notification notice)
    {
        if (!IdOf(Product).Equals(notice.data)) return;
        if (Scene != PushScene.None) ProductPush.BuySuccessProductItem(IdOf(Product), Scene);
        Fly(RewardOf(Product));
    }
}
