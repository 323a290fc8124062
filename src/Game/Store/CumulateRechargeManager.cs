using Brenvale.Game.Framework;

namespace Brenvale.Game.Store;

/// <summary>Rewards for purchases over time.</summary>
[Pending("store")]
public sealed class CumulateRechargeManager : InnerSingleton<CumulateRechargeManager>
{
    public void Init()
    {
    }
}
