using System.Numerics;

namespace Brenvale.Engine;

/// <summary>Turns an alignment into numbers.</summary>
public static class AlignmentExtensions
{
    /// <summary>The free space on the left and above, as parts (0, half, 1) of all there is.</summary>
    public static Vector2 ToParts(this Alignment alignment) => new((int)alignment % 3 / 2f, (int)alignment / 3 / 2f);
}
