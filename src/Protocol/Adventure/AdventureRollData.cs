namespace Brenvale.Protocol;

/// <summary>A roll of the adventure board. Its events belong to the floor on which it was made.</summary>
public sealed class AdventureRollData : AdventureReply
{
    public int fromId;
    public int toId;

    /// <summary>The floor that opens after this one's model, or -1.</summary>
    public int nextFloorId = -1;

    /// <summary>1 when the next roll makes a move that an event has given.</summary>
    public int autoRoll;
    public AdventureRollCost costType;

    /// <summary>What the dice shows.</summary>
    public int number;
}
