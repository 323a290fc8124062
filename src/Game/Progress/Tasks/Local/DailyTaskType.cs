namespace Brenvale.Game.Progress;

/// <summary>The kinds of device-side tasks.</summary>
public enum DailyTaskType
{
    None = 0,
    Prompt = 1,
    CompleteModels = 2,
    GoOnActivity = 3,
    CompleteActivity = 4,
}
