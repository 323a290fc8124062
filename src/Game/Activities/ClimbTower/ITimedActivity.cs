namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>A stair event or climb tower: its levels run against the clock, and videos buy time and tips.</summary>
public interface ITimedActivity
{
    /// <summary>The tip videos that were watched in the running level.</summary>
    int currentLevelWatchVideoTipsCount { get; }

    int GetMaxWatchVideoTipsCount();

    /// <summary>Which level of the activity it is, from 1; the present one unless another is given.</summary>
    int GetReportIndex(PuzzleName puzzle = PuzzleName.None);

    /// <summary>The seconds in which a level has to be built.</summary>
    int GetLevelTargetTime(PuzzleName level);

    /// <summary>The seconds that a revival adds.</summary>
    int GetAdditionBattleTime();

    void AddWatchVideoResurrectionCount(int count);

    void AddWatchVideoTipsCount(int count);

    int GetCurrentBattleStairIndex();

    int GetCurrentStairBattleLevelIndex(PuzzleName level);

    /// <summary>The tickets that a level of a climb tower costs.</summary>
    int GetConsumeTiketCount();

    int GetLevelMusicId();

    /// <summary>Changes the keys or tickets with which levels are entered.</summary>
    void ChangeUpStairKeyCount(int change);

    void FinishCurrentStairBattleLevel(PuzzleName level);

    void ResetResurrectionAndTipsCount();
}
