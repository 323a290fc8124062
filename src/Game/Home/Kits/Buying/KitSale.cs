using Brenvale.Game.Store;

namespace Brenvale.Game.Home;

/// <summary>A way to buy a whole kit.</summary>
/// <param name="Buy">Takes what to do after a payment in diamonds; the store announces its purchases itself.</param>
internal sealed record KitSale(string Price, bool IsForDiamonds, Action<Action> Buy)
{
    public static KitSale ForMoney(string productId, PayProductEnum product) => new(
        PayMgr.Instance.GetPriceByProductID(productId), false,
            _ => PayMgr.Instance.BuyProduct(product, PurchaseEnterType.None, false, true));
}
