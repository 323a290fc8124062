/*
 * Gives the box arithmetic on which the tree of placed things rests: joining, comparing and
 * growing boxes. All of it expects LowerBound to be at or below UpperBound on both axes.
 */
using System.Numerics;

namespace Brenvale.Game.Activities.Jigsaw;

/// <summary>An upright box on the board.</summary>
public readonly record struct AABB(Vector2 LowerBound, Vector2 UpperBound)
{
    /// <summary>
    /// A box of 2 by 3 gives 10.
    /// </summary>
    public float Perimeter => 2 * (UpperBound.X - LowerBound.X + UpperBound.Y - LowerBound.Y);

    public static AABB Around(Vector2 centre, float width, float height)
    {
        var half = new Vector2(width, height) / 2;
        return new AABB(centre - half, centre + half);
    }

    /// <summary>Boxes that only touch overlap, too.</summary>
    public static bool TestOverlap(AABB a, AABB b) =>
        Vector2.LessThanOrEqualAll(b.LowerBound, a.UpperBound) && Vector2.LessThanOrEqualAll(a.LowerBound, b.UpperBound);

    public AABB Combine(AABB other) =>
        new(Vector2.Min(LowerBound, other.LowerBound), Vector2.Max(UpperBound, other.UpperBound));

    /// <summary>
    /// Shared edges still count as inside.
    /// </summary>
    public bool Contains(AABB other) =>
        Vector2.LessThanOrEqualAll(LowerBound, other.LowerBound) && Vector2.LessThanOrEqualAll(other.UpperBound, UpperBound);

    /// <summary>
    /// The margin goes on every side: 0.1 makes a width of 1 into 1.2.
    /// </summary>
    public AABB Grow(float margin) => new(LowerBound - new Vector2(margin), UpperBound + new Vector2(margin));
}
