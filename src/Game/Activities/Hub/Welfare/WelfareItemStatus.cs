namespace Brenvale.Game.Activities.Hub;

/// <summary>How far a welfare item is; lists are sorted in this order.</summary>
public enum WelfareItemStatus
{
    None = 0,
    CanRecieve = 1,
    Doing = 2,
    Finished = 3,
}
