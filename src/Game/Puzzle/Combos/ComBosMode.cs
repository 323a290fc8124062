namespace Brenvale.Game.Puzzle;

/// <summary>The phases of a combo challenge.</summary>
public enum ComBosMode
{
    Default = 0, // a level is loading
    NormalMode = 1,
    BurningMode = 2,
    PreviewMode = 3,
}
