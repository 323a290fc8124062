namespace Brenvale.Protocol;

/// <summary>The seven towers: one for each property of characters, and the timed Sky Tower.</summary>
public enum TowerAttributeValue
{
    None = 0,
    RW = 1,
    LS = 2,
    KJ = 3,
    YS = 4,
    CZ = 5,
    ZR = 6,

    /// <summary>The Sky Tower.</summary>
    Activity = 7,
}
