namespace Brenvale.Game.Store;

/// <summary>Whether a reward for cumulative purchases can be claimed.</summary>
public enum CumulateRechargeModeStatus
{
    None = 0,
    UnExchange = 1,
    CanExchange = 2,
    Exchanged = 4,
}
