namespace Brenvale.Game.Progress;

/// <summary>An activity that a daily task on the device can name.</summary>
internal interface IDailyTaskActivity : IKitCardActivity
{
    /// <summary>A <see cref="DailyTaskActivityType"/>; 0 for none.</summary>
    int DailyActivity { get; }
}
