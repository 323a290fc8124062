using Brenvale.Game.Framework;

namespace Brenvale.Game.Store;

/// <summary>Rewards for purchases over time.</summary>
public sealed class CumulateRechargeManager : InnerSingleton<CumulateRechargeManager>
{
    [Pending("store")]
    public void Init()
    {
    }
}
