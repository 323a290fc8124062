namespace Brenvale.Protocol;

/// <summary>A cell of the treasure hunt's floor.</summary>
public sealed class TreasureHuntCaseData
{
    /// <summary>From 0, row by row.</summary>
    public int pos;
    public TreasureHuntGridStatus state;
    public TreasureHuntGridType type;

    /// <summary>The goods of a reward, the kit's level behind a door, or the level of a challenge.</summary>
    public int rewardId;

    /// <summary>The count of a reward, or the energy that clears an obstacle.</summary>
    public int num;

    /// <summary>The energy spent on an obstacle.</summary>
    public int costPowerNum;
}
