using Brenvale.Engine;

namespace Brenvale.Game.Home;

/// <summary>The counter at the foot of the kit detail screen, which sells the whole kit for money or for diamonds.</summary>
public sealed class KitPurchaseButtons : Component
{
    public SceneObject PurchaseBtnObj = null!;
    public Text PurchasePriceText = null!;
    public SceneObject PurchaseDiamondBtnObj = null!;
    public Text PurchaseDiamondPriceText = null!;

    /// <summary>Keeps the last shelf clear of the counter.</summary>
    public SceneObject Spacer = null!;

    private KitSale? sale;
    private Action refresh = () => { };

    /// <param name="onBought">Runs after a purchase with diamonds.</param>
    public void SetPurchaseBtnActive(LevelKitData data, Action onBought)
    {
        refresh = onBought;
        Show(data.KitType switch
        {
            KitType.Coin => CoinKitOffer.SaleOf(data, KitUnlockGuard.ReleasedOffers),
            KitType.Activity => ActivityKitSales.SaleOf(data.KitIndex),
            _ => null,
        });
    }

    public void OnUnlockKitCallBack() => sale?.Buy(refresh);

    internal void Show(KitSale? offered)
    {
        sale = offered;
        var isOnSale = offered is { Price.Length: > 0 };
        Owner.SetActive(isOnSale);
        Spacer.SetActive(isOnSale);
        if (offered is null) return;
        PurchaseBtnObj.SetActive(!offered.IsForDiamonds);
        PurchaseDiamondBtnObj.SetActive(offered.IsForDiamonds);
        PurchasePriceText.Text = PurchaseDiamondPriceText.Text = offered.Price;
    }
}
