namespace Brenvale.Game.Store;

/// <summary>What the level-reward screen hands over.</summary>
public enum CommonLevelRewardType
{
    None = 0,
    Puzzle = 1,
    PlayerCard = 2,
}
