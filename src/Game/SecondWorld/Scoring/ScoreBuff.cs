namespace Brenvale.Game.SecondWorld;

/// <summary>What a bought buff does in a scored level; the numbers are those of the goods table.</summary>
public enum ScoreBuff
{
    /// <summary>Burning mode starts after fewer quick pieces.</summary>
    BurningPieces = 1,

    /// <summary>Burning mode lasts longer.</summary>
    BurningTime = 2,

    /// <summary>A slow placement may count as a super combo.</summary>
    ComboUpgrade = 3,

    /// <summary>A placement may count double.</summary>
    DoubleScore = 4,
}
