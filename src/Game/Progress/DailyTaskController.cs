using Brenvale.Game.Framework;

namespace Brenvale.Game.Progress;

/// <summary>Counts what the daily tasks ask for.</summary>
[Pending("tasks")]
public sealed class DailyTaskController : InnerSingleton<DailyTaskController>
{
    public void Init()
    {
    }
}
