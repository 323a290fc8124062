/*
 * Implements ITimedActivity with constant answers and empty methods, so callers can use it without
 * checking whether the activity runs. KeyCount is the one value here that changes, and only
 * ChangeUpStairKeyCount writes it.
 */
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>Answers for a stair event or climb tower that is not running.</summary>
public abstract class PendingTimedActivity<T> : PendingKitActivity<T>, ITimedActivity
    where T : PendingTimedActivity<T>, new()
{
    [Pending("climb towers")]
    public int GetAdditionBattleTime() => 0;

    /// <summary>
    /// Report indexes start at 1, so this names the first level, whichever puzzle is given.
    /// </summary>
    [Pending("climb towers")]
    public int GetReportIndex(PuzzleName puzzle = PuzzleName.None) => 1;

    [Pending("climb towers")]
    public int currentLevelWatchVideoTipsCount => 0;

    /// <summary>
    /// Equal to the watched count, which is also 0, so no tip video is left to watch.
    /// </summary>
    [Pending("climb towers")]
    public int GetMaxWatchVideoTipsCount() => 0;

    /// <summary>
    /// Two minutes for every level.
    /// </summary>
    [Pending("climb towers")]
    public int GetLevelTargetTime(PuzzleName level) => 120;

    [Pending("climb towers")]
    public void AddWatchVideoResurrectionCount(int count)
    {
    }

    [Pending("climb towers")]
    public void AddWatchVideoTipsCount(int count)
    {
    }

    /// <summary>Kept in memory only.</summary>
    [Pending("climb towers")]
    public int KeyCount { get; private set; }

    [Pending("climb towers")]
    public int GetCurrentBattleStairIndex() => 0;

    [Pending("climb towers")]
    public int GetCurrentStairBattleLevelIndex(PuzzleName level) => 0;

    [Pending("climb towers")]
    public int GetConsumeTiketCount() => 1;

    [Pending("climb towers")]
    public int GetLevelMusicId() => 1;

    /// <summary>
    /// The change is signed and added without a limit: from 0, a change of 3 and then -1 leaves 2.
    /// </summary>
    [Pending("climb towers")]
    public void ChangeUpStairKeyCount(int change) => KeyCount += change;

    [Pending("climb towers")]
    public void FinishCurrentStairBattleLevel(PuzzleName level)
    {
    }

    [Pending("climb towers")]
    public void ResetResurrectionAndTipsCount()
    {
    }
}
