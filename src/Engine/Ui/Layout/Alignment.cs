namespace Brenvale.Engine;

/// <summary>Where something stands inside a larger area; the numbers run from the upper left to the lower right.</summary>
public enum Alignment
{
    UpperLeft,
    UpperCentre,
    UpperRight,
    MiddleLeft,
    Centre,
    MiddleRight,
    LowerLeft,
    LowerCentre,
    LowerRight,
}
