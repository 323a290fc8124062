namespace Brenvale.Game.SecondWorld;

/// <summary>The phases of a scored level.</summary>
public enum SecondWorldMode
{
    Default = 0, // nothing is graded
    NormalMode = 1,
    BurningMode = 2,
}
