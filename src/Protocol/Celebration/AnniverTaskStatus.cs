namespace Brenvale.Protocol;

/// <summary>How far the player is with a mark of the celebration.</summary>
public enum AnniverTaskStatus
{
    None = -1,
    UnExchange = 0, // not reached
    CanExchange = 1, // to be claimed
    Exchanged = 2, // claimed
}
