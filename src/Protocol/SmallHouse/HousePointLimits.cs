namespace Brenvale.Protocol;

/// <summary>Where things may stand on a floor, in the units of the scene.</summary>
public static class HousePointLimits
{
    public const int MinX = -42;
    public const int MaxX = 46;
    public const int MinZ = -50;
    public const int MaxZ = 50;

    /// <summary>The highest place above the floor.</summary>
    public const int MaxY = 3;
    public const int MaxAngle = 180;
}
