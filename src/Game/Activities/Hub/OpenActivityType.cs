namespace Brenvale.Game.Activities.Hub;

/// <summary>Where the activity bar was opened from.</summary>
public enum OpenActivityType
{
    None = 0,
    DailyTask = 1,
}
