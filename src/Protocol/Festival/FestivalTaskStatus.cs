namespace Brenvale.Protocol;

/// <summary>How far the player is with a task or a target of the festival.</summary>
public enum FestivalTaskStatus
{
    None = -1,
    UnExchange = 0, // not reached
    CanExchange = 1, // to be claimed
    Exchanged = 2, // claimed
}
