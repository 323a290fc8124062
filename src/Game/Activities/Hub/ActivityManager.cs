using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.Hub;

/// <summary>The daily lottery.</summary>
public sealed class ActivityManager : InnerSingleton<ActivityManager>
{
    [Pending("activities")]
    public void Init()
    {
    }
}
