using Brenvale.Engine;
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>
/// The pack of tips and extra time that a player is offered. That of a climb tower suits the player's pay tier, and choosing it counts as
/// an offer.
/// </summary>
internal sealed class PropsPack
{
    private const PushScene Scene = PushScene.ClimbTowerFrament_BuyDelayPropsGift;

    private readonly PayProductEnum product;
    private readonly bool isPushed;

    public PropsPack(StairActivity activity, bool canBeLarge)
    {
        if (activity is not CardTower)
        {
            product = canBeLarge && HasBoughtBefore ? PayProductEnum.ChangAnPropsGiftPackage25 : PayProductEnum.ChangAnPropsGiftPackage;
            Id = PayMgr.Instance.GetProductIdByProductIdEnum(product);
            return;
        }

        isPushed = true;
        if (ProductPush.FindPushProduct(PlayerHierarchyHelper.GetPlayerHierarchy(), Scene) is not { } offer) return;
        (Id, product) = (offer.ProductId, PayMgr.Instance.GetProductIdEnumByProductId(offer.ProductId));
    }

    /// <summary>Its store product; empty when there is none for the player.</summary>
    public string Id { get; } = "";

    /// <summary>The tips in the pack, and as many delays; 0 for an unknown pack.</summary>
    public int Count => product switch
    {
        PayProductEnum.ChangAnPropsGiftPackage0 => 4,
        PayProductEnum.ChangAnPropsGiftPackage => 10,
        PayProductEnum.ChangAnPropsGiftPackage25 => 25,
        PayProductEnum.ChangAnPropsGiftPackage3 => 40,
        _ => 0,
    };

    private static bool HasBoughtBefore =>
        PlayerDataManager.Instance.IsBuyGiftPackage() || PlayerDataManager.Instance.IsBuyRemoveAd();

    public void Buy()
    {
        if (Id != "") PayMgr.Instance.BuyProduct(product, PurchaseEnterType.None, false, true);
    }

    public void ShowPrice(Text label) => PriceLabel.Show(label, Id);

    public void OnBought()
    {
        if (isPushed) ProductPush.BuySuccessProductItem(Id, Scene);
    }
}
