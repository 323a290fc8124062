namespace Brenvale.Protocol;

/// <summary>What opens a cell of the treasure hunt.</summary>
public enum TreasureHuntUseType
{
    None = 0,
    Hammer = 1,
    Eye = 2,

    /// <summary>Energy for an obstacle that is open already.</summary>
    Clear = 3,

    /// <summary>Energy for a closed cell.</summary>
    Open = 4,
}
