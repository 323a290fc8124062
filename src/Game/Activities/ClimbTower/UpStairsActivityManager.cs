using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The first stair event.</summary>
public sealed class UpStairsActivityManager : PendingTimedActivity<UpStairsActivityManager>
{
    [Pending("stair events")]
    public void Init()
    {
    }
}
