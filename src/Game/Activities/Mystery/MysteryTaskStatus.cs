namespace Brenvale.Game.Activities.Mystery;

/// <summary>Whether characters can be sent on a task.</summary>
public enum MysteryTaskStatus
{
    NotOpen = 0,
    CanDispatch = 1,
    FinishDispatch = 2,
}
