namespace Brenvale.Game.Activities.PuzzleModels;

/// <summary>Which counter of a puzzle-model activity changed.</summary>
public enum ItemType
{
    None = 0,
    Ticket = 1,
    Pieces = 2,
}
