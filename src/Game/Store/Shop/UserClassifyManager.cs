using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>Offers the diamond pack that fits a shortfall and the player's pay tier.</summary>
public sealed class UserClassifyManager : InnerSingleton<UserClassifyManager>
{
    private const int DiamondPackType = 1;
    private const int SmallestPack = 60;

    /// <summary>Smallest first.</summary>
    internal static List<ProductItem> DiamondPacks =>
        [.. PlayerHierarchyHelper.GetProductList().Where(pack => pack is { Type: DiamondPackType, GoodsNum: > 0 })
            .OrderBy(p => p.GoodsNum)];

    /// <param name="productDiamonds">The whole price; what the player owns is subtracted here.</param>
    public (PayProductEnum Product, int Diamonds) ClassifyDiamond(int productDiamonds)
    {
        var shortfall = productDiamonds - PlayerData.GetGoods(GoodsType.Diamond);
        if (ProductPush.FindPushProduct(PlayerHierarchyHelper.GetPlayerHierarchy(), PushScene.Fortune_BuyDiamond) is not { } offer)
            return (PayProductEnum.Diamond_60, SmallestPack);

        if (offer.GoodsNum < shortfall && DiamondPacks is [.., var largest] packs)
            offer = packs.FirstOrDefault(pack => pack.GoodsNum >= shortfall, largest);
        return (PayMgr.Instance.GetProductIdEnumByProductId(offer.ProductId), offer.GoodsNum);
    }

    /// <param name="diamonds">The whole price; what the player owns is subtracted here.</param>
    public void ShowBuyDiamondDialog(
        int diamonds,
        Action? buyCallBack = null,
        Action? buySuccessCallBack = null,
        Action? closeCallBack = null,
        PushScene pushScene = PushScene.None,
        UIGroup uiGroup = UIGroup.FIRST,
        bool isChangeZOrder = false)
    {
        var (product, count) = ClassifyDiamond(diamonds);
        TryShow(GameState.BuyDiamondDialog, uiGroup)?.Get<BuyDiamondDialog>()?.Init(
            buyCallBack, buySuccessCallBack, closeCallBack, product, count, true, pushScene, isChangeZOrder);
    }
}
