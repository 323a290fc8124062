namespace Brenvale.Game.Activities.Jigsaw;

/// <summary>How far a piece is turned, in quarters of a turn to the right.</summary>
public enum JigsawDirection
{
    NoDirection = -1, // was never turned
    Up = 0,
    Right = 1,
    Down = 2,
    Left = 3,
}
