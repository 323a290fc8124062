using Brenvale.Game.Framework;

namespace Brenvale.Game.Tower;

/// <summary>The tower.</summary>
public sealed class TowerDataManager : InnerSingleton<TowerDataManager>
{
    [Pending("tower")]
    public void Init()
    {
    }

    public Action? OnAdGetTokenAction;
    public Action? OnAttriTowerResultAdAction;
}
