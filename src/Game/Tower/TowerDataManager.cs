using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;
using Brenvale.Game.Network;

namespace Brenvale.Game.Tower;

/// <summary>The tower.</summary>
public sealed class TowerDataManager : PendingKitActivity<TowerDataManager>
{
    [Pending("tower")]
    public Action? OnGotoExploreAction;

    [Pending("tower")]
    public event Action? OnRefreshEntranceAction { add { } remove { } }

    [Pending("tower")]
    public event Action<RemoteCallBackState, TowerConfigRes?>? OnTowerConfigResDataAction { add { } remove { } }

    [Pending("tower")]
    public bool IsOpen() => false;

    [Pending("tower")]
    public bool IsFunctionUnlock() => false;

    [Pending("tower")]
    public bool IsActTowerFunctionUnlock() => false;

    [Pending("tower")]
    public bool IsShowNewIcon() => false;

    [Pending("tower")]
    public bool IsShowTowerRedPoint() => false;

    [Pending("tower")]
    public bool IsShowTowerRedPointAtTab() => false;

    [Pending("tower")]
    public int GetActivityState() => 1;

    [Pending("tower")]
    public DateTime GetStartDate() => default;

    [Pending("tower")]
    public DateTime GetEndDateForUI() => default;

    [Pending("tower")]
    public void RequestGlobalData()
    {
    }

    [Pending("tower")]
    public void Init()
    {
    }

    [Pending("tower")]
    public bool GetAutoFinishPropGuide() => true;

    public Action? OnAdGetTokenAction;
    public Action? OnAttriTowerResultAdAction;

    [Pending("tower")]
    public bool GetIsAttributeTower() => false;

    /// <summary>Opens the current tower's panel as coming from a result, with its piggy bank opening by itself.</summary>
    [Pending("tower")]
    public void ShowMainPanelAfterChallenge()
    {
    }

    [Pending("tower")]
    public void SetAutoFinishPropGuideVal(int iVal)
    {
    }

    [Pending("tower")]
    public bool IsTowerKit(Kit kit) => false;
}
