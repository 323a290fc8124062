using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.Hub;

/// <summary>The hub of all timed activities.</summary>
[Pending("activities")]
public sealed class OverallActivityManager : InnerSingleton<OverallActivityManager>
{
    /// <summary>Raised when the player closed the notice of an activity's last days.</summary>
    public Action? ActivityCountdownPanelCloseEvent;

    /// <summary>Notes that this notice was shown today.</summary>
    public void SetActivityCountdownPanelShow(OverallActivityType activityType)
    {
    }

    public void SetToggleChange(OverallActivityType type, bool isSort)
    {
    }

    public void OpenOverallActivityUI(OverallActivityType type)
    {
    }

    public void RefreshOverallActivity()
    {
    }

    public void RequestActivityOpenStateData(bool isShowLoading)
    {
    }
}
