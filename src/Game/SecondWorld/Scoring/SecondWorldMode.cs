namespace Brenvale.Game.SecondWorld;

/// <summary>The phases of a scored level.</summary>
public enum SecondWorldMode
{
    NormalMode = 1,
    BurningMode = 2,
}
