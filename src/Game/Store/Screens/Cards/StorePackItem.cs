using Brenvale.Engine;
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

    /// <summary>Shows each of the goods; a card with one kind has only its count.</summary>
    public GoodsTiles? Rewards;

    public virtual void BuyClickHandler() => Buy(Product, EnterType);

    protected override void OnCreated()
    {
        ShowGoods(RewardOf(Product));
        PriceLabel.Show(Price, Product);
        this.Listen(PayMgr.Instance.PurchaseSucceeded, OnPurchased);
    }

    private void ShowGoods(List<GoodsItemData> goods)
    {
        if (Rewards != null) Rewards.Show(goods);
        Count.Text = string.Join(" + ", goods.Select(item => Rewards == null ? Texts.Times(item.Count) : NameOf(item.Type)));
    }

    private void OnPurchased(string product)
    {
        if (product != IdOf(Product)) return;
        if (Scene != PushScene.None) ProductPush.BuySuccessProductItem(IdOf(Product), Scene);
        Fly(RewardOf(Product));
    }
}
