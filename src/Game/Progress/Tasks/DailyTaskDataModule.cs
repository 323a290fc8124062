/*
 * Gives its DataName number as its identity; both event methods have empty bodies, so it reacts to
 * no events.
 */
using Brenvale.Game.Framework;

namespace Brenvale.Game.Progress;

/// <summary>The progress of the daily tasks.</summary>
public sealed class DailyTaskDataModule : IDataModule
{
    [Pending("tasks")]
    public int GetName() => (int)DataName.DailyTaskDataModule;

    [Pending("tasks")]
    public void RegisterEvents(EventSystemManager manager)
    {
    }

    [Pending("tasks")]
    public void UnRegisterEvents(EventSystemManager manager)
    {
    }
}
