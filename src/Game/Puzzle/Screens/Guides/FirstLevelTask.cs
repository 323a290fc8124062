namespace Brenvale.Game.Puzzle;

/// <summary>What a step of the first level's guide asks the player to do.</summary>
internal enum FirstLevelTask
{
    Place,
    Scroll,
    Turn,
}
