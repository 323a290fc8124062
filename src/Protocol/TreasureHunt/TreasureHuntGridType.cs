namespace Brenvale.Protocol;

/// <summary>What a cell of the treasure hunt holds.</summary>
public enum TreasureHuntGridType
{
    StartPoint = 0,
    Empty = 1,
    Reward = 2,

    /// <summary>Gives a model, and leads to the next floor.</summary>
    LevelRewardDoor = 3,

    /// <summary>A scored level. Like an obstacle, it locks the cells around it until it is won.</summary>
    ChallengeLevel = 4,
    Obstacle = 5,
}
