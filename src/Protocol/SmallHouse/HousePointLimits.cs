namespace Brenvale.Protocol;

/// <summary>Where things may stand on a floor of the small house and on the island, in the units of the scene.</summary>
public static class HousePointLimits
{
    public const int MinX = -42;
    public const int MaxX = 46;
    public const int MinZ = -50;
    public const int MaxZ = 50;

    /// <summary>The highest place above the floor.</summary>
    public const int MaxY = 3;
    public const int MaxAngle = 180;

    /// <summary>Whether the five numbers of a placement, in thousandths, name a possible place and angle.</summary>
    public static bool Allow(IReadOnlyList<int> numbers)
    {
        return numbers is [var x, var y, var z, _, var angle] && IsWithin(x, MinX, MaxX) && IsWithin(y, 0, MaxY)
            && IsWithin(z, MinZ, MaxZ) && IsWithin(angle, -MaxAngle, MaxAngle);

        static bool IsWithin(int thousandths, int least, int most) => thousandths >= least * 1000 && thousandths <= most * 1000;
    }
}
