using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>Answers for a stair event or climb tower that is not running.</summary>
[Pending("climb towers")]
public abstract class PendingTimedActivity<T> : InnerSingleton<T>, ITimedActivity
    where T : PendingTimedActivity<T>, new()
{
    public int GetAdditionBattleTime() => 0;

    public void AddWatchVideoResurrectionCount(int count)
    {
    }

    public void AddWatchVideoTipsCount(int count)
    {
    }
}
