using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The fourth stair event.</summary>
public sealed class ClimbTowerFastFuriousActivityManager : PendingTimedActivity<ClimbTowerFastFuriousActivityManager>
{
    [Pending("stair events")]
    public ClimbTowerFastFuriousActivityManager()
    {
    }
}
