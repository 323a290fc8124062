using Brenvale.Engine;

namespace Brenvale.Game.Home;

/// <summary>The counter at the foot of the kit detail screen, which sells the whole kit for money or for diamonds.</summary>
public sealed class KitPurchaseButtons : Component
{
    public SceneObject purchaseBtnObj = null!;
    public Text purchasePriceText = null!;
    public SceneObject purchaseDiamondBtnObj = null!;
    public Text purchaseDiamondPriceText = null!;

    /// <summary>Keeps the last shelf clear of the counter.</summary>
    public SceneObject spacer = null!;

    private KitSale? sale;
    private Action refresh = () => { };

    /// <param name="onBought">Runs after a purchase with diamonds.</param>
    public void SetPurchaseBtnActive(LevelKitData data, Action onBought)
    {
        refresh = onBought;
        Show(data.kitType switch
        {
            KitType.Coin => CoinKitOffer.SaleOf(data, KitUnlockGuard.ReleasedOffers),
            KitType.Activity => ActivityKitSales.SaleOf(data.kitIndex),
            _ => null,
        });
    }

    public void OnUnLockKitCallBack() => sale?.Buy(refresh);

    internal void Show(KitSale? offered)
    {
        sale = offered;
        var isOnSale = offered is { Price.Length: > 0 };
        Owner.SetActive(isOnSale);
        spacer.SetActive(isOnSale);
        if (offered is null) return;
        purchaseBtnObj.SetActive(!offered.IsForDiamonds);
        purchaseDiamondBtnObj.SetActive(offered.IsForDiamonds);
        purchasePriceText.Text = purchaseDiamondPriceText.Text = offered.Price;
    }
}
