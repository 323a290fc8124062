using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.Hub;

/// <summary>The hub of all timed activities.</summary>
[Pending("activities")]
public sealed class OverallActivityManager : InnerSingleton<OverallActivityManager>
{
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
