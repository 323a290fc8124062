using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.Hub;

/// <summary>The hub of all timed activities.</summary>
public sealed class OverallActivityManager : InnerSingleton<OverallActivityManager>
{
    /// <summary>Raised when the player closed the notice of an activity's last days.</summary>
    [Pending("activities")]
    public Action? ActivityCountdownPanelCloseEvent;

    /// <summary>Notes that this notice was shown today.</summary>
    [Pending("activities")]
    public void SetActivityCountdownPanelShow(OverallActivityType activityType)
    {
    }

    [Pending("activities")]
    public void SetToggleChange(OverallActivityType type, bool isSort)
    {
    }

    [Pending("activities")]
    public void OpenOverallActivityUI(OverallActivityType type)
    {
    }

    [Pending("activities")]
    public void RefreshOverallActivity()
    {
    }

    [Pending("activities")]
    public void RequestActivityOpenStateData(bool isShowLoading)
    {
    }

    [Pending("activities")]
    public void Init()
    {
    }

    [Pending("activities")]
    public OverallActivityType GetKitInfoPanelType() => OverallActivityType.None;

    [Pending("activities")]
    public bool GetKitActivityIsOverAllActived(OverallActivityType type) => true;

    [Pending("activities")]
    public void SetKitInfoPanelType(OverallActivityType type)
    {
    }
}
