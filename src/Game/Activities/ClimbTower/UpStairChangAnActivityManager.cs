using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The second stair event.</summary>
public sealed class UpStairChangAnActivityManager : PendingTimedActivity<UpStairChangAnActivityManager>
{
    [Pending("stair events")]
    public void Init()
    {
    }
}
