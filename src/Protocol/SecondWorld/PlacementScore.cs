namespace Brenvale.Protocol;

/// <summary>What placements are worth by their grades: 1 good, 2 combo, 3 great combo, 4 super combo.</summary>
public static class PlacementScore
{
    /// <summary>The part of the characters' scores that a plain placement earns.</summary>
    public const float Share = 0.025f;

    /// <summary>Burning mode multiplies every placement by this.</summary>
    public const int Burning = 2;

    public const int Thousandths = 1000;

    private static readonly float[] factors = [0, 1, 1.1f, 1.15f, 1.25f];

    public static IReadOnlyList<float> Factors => factors;

    /// <summary>The factors of all placements together. Both lists are indexed by grade.</summary>
    public static float Sum(IEnumerable<int> normal, IEnumerable<int> burning) => Weigh(normal) + Weigh(burning) * Burning;

    private static float Weigh(IEnumerable<int> counts) => counts.Zip(factors, (count, factor) => count * factor).Sum();
}
