using Brenvale.Game.Framework;

namespace Brenvale.Game.Store;

/// <summary>Purchases.</summary>
[Pending("store")]
public sealed class PayMgr : InnerSingleton<PayMgr>
{
    public void Init()
    {
    }

    /// <summary>Under which id the store sells a product; empty when it does not.</summary>
    public string GetProductIdByProductIdEnum(PayProductEnum product) =>
        PayProductIds.Read().FirstOrDefault(entry => entry.Value == product).Key ?? "";

    /// <summary>The price in the player's currency; empty when the store has not told it.</summary>
    public string GetPriceByProductID(string productID) => "";

    public void BuyProduct(PayProductEnum productEnum, PurchaseEnterType enterType, bool isNeedConfirm, bool isCheckAntiAddiction)
    {
    }

    public void SetPlayerUserID(string userId)
    {
    }

    public void OnApplicationPause(bool pauseStatus)
    {
    }
}
