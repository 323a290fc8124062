namespace Brenvale.Game.Progress;

/// <summary>An activity that a daily task on the device can name.</summary>
internal interface IDailyTaskActivity : IKitCardActivity
{
    DailyTaskActivityType DailyActivity { get; }
}
