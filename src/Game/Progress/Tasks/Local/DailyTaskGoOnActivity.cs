/*
 * Is open if its activity is activated when the tasks are built, and becomes ready at the first
 * count whose activity equals the row's first parameter.
 */
using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Progress;

/// <summary>Asks the player to join an activity once.</summary>
public sealed class DailyTaskGoOnActivity(TaskSystem_Daily row, DailyTaskDataModule.Node node) : BaseDailyTaskData(row, node)
{
    protected override bool OnIsOpen() => DailyTaskDataFactory.StateOf((DailyTaskActivityType)Parameter(0)).IsOpen;

    protected override bool OnIsCanReceive() => Count > 0;

    protected override void Advance(int activity)
    {
        if (activity == Parameter(0)) Count++;
    }
}
