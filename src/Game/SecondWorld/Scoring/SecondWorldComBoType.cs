namespace Brenvale.Game.SecondWorld;

/// <summary>The grades of a combo in the second world.</summary>
public enum SecondWorldComBoType
{
    None = 0,
    Good = 1,
    Combo = 2,
    GreatCombo = 3,
    SuperCombo = 4,
}
