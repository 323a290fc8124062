using Brenvale.Game.Framework;

namespace Brenvale.Game.Store;

/// <summary>Purchases.</summary>
[Pending("store")]
public sealed class PayMgr : InnerSingleton<PayMgr>
{
    public void Init()
    {
    }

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
