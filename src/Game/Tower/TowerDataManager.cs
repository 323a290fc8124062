using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Tower;

/// <summary>The tower.</summary>
public sealed class TowerDataManager : PendingKitActivity<TowerDataManager>
{
    [Pending("tower")]
    public void Init()
    {
    }

    public Action? OnAdGetTokenAction;
    public Action? OnAttriTowerResultAdAction;
}
