namespace Brenvale.Game.Puzzle;

/// <summary>The sides from which the camera shows a model.</summary>
public enum Direction
{
    Direction_Front = 0,
    Direction_Left = 1,
    Direction_Back = 2,
    Direction_Right = 3,
}
