using Brenvale.Game.Framework;

namespace Brenvale.Game.Store;

/// <summary>Purchases.</summary>
[Pending("store")]
public sealed class PayMgr : InnerSingleton<PayMgr>
{
    public void Init()
    {
    }

    public void OnApplicationPause(bool pauseStatus)
    {
    }
}
