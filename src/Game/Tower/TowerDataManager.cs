using Brenvale.Game.Framework;

namespace Brenvale.Game.Tower;

/// <summary>The tower.</summary>
[Pending("tower")]
public sealed class TowerDataManager : InnerSingleton<TowerDataManager>
{
    public void Init()
    {
    }

    public Action? OnAdGetTokenAction;
    public Action? OnAttriTowerResultAdAction;
}
