using Brenvale.Game.Framework;

namespace Brenvale.Game.Progress;

/// <summary>The daily tasks.</summary>
public sealed class DailyTaskManager : InnerSingleton<DailyTaskManager>
{
    [Pending("tasks")]
    public bool CanShowRedPoint() => false;

    [Pending("tasks")]
    public void Init()
    {
    }

    public void SendTaskData(DailyTaskNewType type, int count)
    {
    }

    [Pending("tasks")]
    public void LoadDataFromServer()
    {
    }

    [Pending("tasks")]
    public int GetTaskIdByType(DailyTaskNewType type) => 0;

    [Pending("tasks")]
    public void AddDailyTaskCount(DailyTaskNewType type)
    {
    }
}
