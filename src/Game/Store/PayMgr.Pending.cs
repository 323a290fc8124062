/*
 * Gives PayMgr its calls marked Pending: the void ones have no effect, and the others return a
 * fixed value whatever the argument.
 */
using Brenvale.Game.Framework;

namespace Brenvale.Game.Store;

public sealed partial class PayMgr
{
    [Pending("store")]
    public void Init()
    {
    }

    /// <summary>The price in the player's currency; empty when the store has not told it.</summary>
    [Pending("store")]
    public string GetPriceByProductID(string productID) => "";

    [Pending("store")]
    public void BuyProduct(PayProductEnum productEnum, PurchaseEnterType enterType, bool isNeedConfirm, bool isCheckAntiAddiction)
    {
    }

    [Pending("store")]
    public void SetPlayerUserID(string userId)
    {
    }

    [Pending("store")]
    public void OnApplicationPause(bool pauseStatus)
    {
    }

    /// <summary>
    /// Returns DateTime.MinValue for each product.
    /// </summary>
    [Pending("store")]
    public DateTime GetLastBuyTime(string productId) => default;

    /// <summary>
    /// Returns the enum value zero, which a caller can't tell from a real match.
    /// </summary>
    [Pending("store")]
    public PayProductEnum GetProductIdEnumByProductId(string productId) => default;
}
