namespace Brenvale.Game.Puzzle;

/// <summary>The rules that a level is played by.</summary>
public enum PuzzlePlayMode
{
    Normal = 1,
    Combos = 2, // the combo challenge
    SecondWorld = 3, // levels with a score
}
