namespace Brenvale.Game.Progress;

/// <summary>A feature whose use daily or weekly tasks count.</summary>
internal interface ITaskActivity
{
    /// <summary>Its number in the requests about tasks; null when the server needs none.</summary>
    int? TaskActivityId => null;

    /// <summary>Whether a finished activity counts nothing more, and its task gives way to another.</summary>
    bool EndsItsTasks => false;

    bool Counts(DailyTaskNewType type);

    /// <summary>A task is hidden while its activity cannot be played, mostly unless its reward is waiting.</summary>
    /// <param name="isStarted">The server counts the task's activity as started.</param>
    bool ShowsTask(bool isWaiting, bool isStarted);

    /// <summary>Whether the player can't do its task any more.</summary>
    bool IsTaskExhausted(bool isStarted) => false;
}
