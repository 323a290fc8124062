namespace Brenvale.Protocol;

/// <summary>How far the player is with a target.</summary>
public enum LimitedCollectTaskStatus
{
    None = -1,
    UnExchange = 0,
    CanExchange = 1,
    Exchanged = 2,
}
