using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>Answers for a stair event or climb tower that is not running.</summary>
public abstract class PendingTimedActivity<T> : PendingKitActivity<T>, ITimedActivity
    where T : PendingTimedActivity<T>, new()
{
    [Pending("climb towers")]
    public int GetAdditionBattleTime() => 0;

    [Pending("climb towers")]
    public void AddWatchVideoResurrectionCount(int count)
    {
    }

    [Pending("climb towers")]
    public void AddWatchVideoTipsCount(int count)
    {
    }
}
