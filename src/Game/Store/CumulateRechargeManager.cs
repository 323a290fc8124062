/*
 * Builds on PendingKitActivity; Init does nothing, and the callback for the closed panel is held
 * but not invoked here.
 */
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Store;

/// <summary>Rewards for purchases over time.</summary>
public sealed class CumulateRechargeManager : PendingKitActivity<CumulateRechargeManager>
{
    [Pending("store")]
    public void Init()
    {
    }

    [Pending("store")]
    public Action<bool>? CumlateRechargePanelClosedAction;
}
