using Brenvale.Game.Framework;

namespace Brenvale.Game.Progress;

/// <summary>Counts what the daily tasks ask for.</summary>
public sealed class DailyTaskController : InnerSingleton<DailyTaskController>
{
    [Pending("tasks")]
    public void Init()
    {
    }

    [Pending("tasks")]
    public void SyncServerTime()
    {
    }
}
