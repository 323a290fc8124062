using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The third stair event.</summary>
public sealed class UpStairTroyActivityManager : PendingTimedActivity<UpStairTroyActivityManager>
{
    [Pending("stair events")]
    public UpStairTroyActivityManager()
    {
    }
}
