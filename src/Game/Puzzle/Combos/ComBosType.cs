namespace Brenvale.Game.Puzzle;

/// <summary>How quickly a piece followed the one before in a combo challenge.</summary>
public enum ComBosType
{
    None = 0,
    Good = 1,
    Great = 2,
    Super = 3,
    Excellent = 4,
}
