/*
 * Accepts a task type and a count through one shared instance and keeps neither.
 */
using Brenvale.Game.Framework;

namespace Brenvale.Game.Progress;

/// <summary>The daily tasks.</summary>
[Pending("tasks")]
public sealed class DailyTaskManager : InnerSingleton<DailyTaskManager>
{
    public void Init()
    {
    }

    public void SendTaskData(DailyTaskNewType type, int count)
    {
    }
}
