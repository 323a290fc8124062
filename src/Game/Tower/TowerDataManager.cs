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

    [Pending("tower")]
    public bool GetIsAttributeTower() => false;

    /// <summary>Opens the current tower's panel as coming from a result, with its piggy bank opening by itself.</summary>
    [Pending("tower")]
    public void ShowMainPanelAfterChallenge()
    {
    }
}
