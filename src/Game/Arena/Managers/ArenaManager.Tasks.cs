/*
 * Tells the tasks which daily types belong to the arena; a started task shows only while the arena
 * is open, a waiting one regardless.
 */
using Brenvale.Game.Progress;

namespace Brenvale.Game.Arena;

/// <summary>What the tasks ask.</summary>
public sealed partial class ArenaManager : ITaskActivity
{
    bool ITaskActivity.Counts(DailyTaskNewType type) =>
        type is DailyTaskNewType.JoinAreanTimes or DailyTaskNewType.ArenaWinTimes or DailyTaskNewType.ArenaMaxTier;

    bool ITaskActivity.ShowsTask(bool isWaiting, bool isStarted) => isWaiting || (isStarted && IsOpen() == ArenaOpenState.OPEN);
}
