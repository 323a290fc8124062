namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>A stair event or climb tower: its levels run against the clock, and videos buy time and tips.</summary>
public interface ITimedActivity
{
    /// <summary>The seconds that a revival adds.</summary>
    int GetAdditionBattleTime();

    void AddWatchVideoResurrectionCount(int count);

    void AddWatchVideoTipsCount(int count);
}
