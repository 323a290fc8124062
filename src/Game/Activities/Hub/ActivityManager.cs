using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.Hub;

/// <summary>The daily lottery.</summary>
[Pending("activities")]
public sealed class ActivityManager : InnerSingleton<ActivityManager>
{
    public void Init()
    {
    }
}
