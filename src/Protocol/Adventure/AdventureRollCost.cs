namespace Brenvale.Protocol;

/// <summary>What a roll of the adventure board has cost.</summary>
public enum AdventureRollCost
{
    Free = 1,
    Dice = 2,
    RedDice = 3,

    /// <summary>An event has given the move.</summary>
    Event = 4,
}
