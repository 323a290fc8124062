namespace Brenvale.Protocol;

/// <summary>Where a task of the travel diary stands.</summary>
public enum TravelDiaryTaskStatu
{
    None = 0,
    UnReceive = 1,
    CanReceive = 2,
    Received = 3,

    /// <summary>Nothing follows it, or not today.</summary>
    Completed = 4,
}
