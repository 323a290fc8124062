using Brenvale.Engine;
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>Sells diamonds to a player who lacks them for a key: a small pack, or a larger one to who has bought before.</summary>
public sealed class StairDiamondOffer : StairPanel
{
    private PayProductEnum product;

    public Text CountText = null!;
    public Text PriceText = null!;

    protected override void OnStart()
    {
        var purchases = PlayerPurchaseData.Instance;
        var isSmall = Activity is CardTower
            && purchases.GetInAppPurchaseStr(InAppPurchaseType.ClimbingTowerDiamondTicket) == ProductOrderID.ProductDiamonds1;
        purchases.ShowInAppPurchase(isSmall ? ProductOrderID.ProductDiamonds1 : ProductOrderID.ProductDiamonds5);
        product = isSmall ? PayProductEnum.Diamond_60 : PayProductEnum.Diamond_210;
        CountText.Text = Texts.Times(isSmall ? 60 : 210);
        PriceLabel.Show(PriceText, product);
        this.Listen(PayMgr.Instance.PurchaseSucceeded, _ => Close());
    }

    private void OnBuyClick() => PayMgr.Instance.BuyProduct(product, PurchaseEnterType.None, true, true);

    private void OnCloseClick() => Close();
}
