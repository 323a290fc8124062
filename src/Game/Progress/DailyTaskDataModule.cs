/*
 * Identifies itself by its number in DataName and subscribes to nothing, since both event methods
 * are empty.
 */
using Brenvale.Game.Framework;

namespace Brenvale.Game.Progress;

/// <summary>The progress of the daily tasks.</summary>
[Pending("tasks")]
public sealed class DailyTaskDataModule : IDataModule
{
    public int GetName() => (int)DataName.DailyTaskDataModule;

    public void RegisterEvents(EventSystemManager manager)
    {
    }

    public void UnRegisterEvents(EventSystemManager manager)
    {
    }
}
