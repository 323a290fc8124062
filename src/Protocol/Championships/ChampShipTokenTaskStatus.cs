namespace Brenvale.Protocol;

/// <summary>Whether a step of the token rewards can be claimed.</summary>
public enum ChampShipTokenTaskStatus
{
    None = -1,
    UnExchange = 0,
    CanExchange = 1,
    Exchanged = 2,
}
