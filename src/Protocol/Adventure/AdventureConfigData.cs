namespace Brenvale.Protocol;

/// <summary>The state of a player's adventure board.</summary>
public sealed class AdventureConfigData : AdventureReply
{
    public int activityId;
    public int openState;

    /// <summary>From 1.</summary>
    public int floor;

    /// <summary>The cell where the player stands, counted from 0.</summary>
    public int coordinateId;

    /// <summary>1 while an event waits that the player has not gone through.</summary>
    public int coordinateState;
    public DiceFloorEventType coordinateType;

    /// <summary>Coins for one dice.</summary>
    public int generalDicePrice;
    public int generalDiceVipPrice;
    public AdventureComeOnPack riskTourismComeonPack = new();
}
