using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.Hub;

/// <summary>The welfare activity.</summary>
[Pending("activities")]
public sealed class WelfareManager : Singleton<WelfareManager>
{
    public void Init()
    {
    }
}
