using System.Numerics;

namespace Brenvale.Engine;

/// <summary>Widths along the four sides of a rectangle, such as margins.</summary>
public readonly record struct Edges(float Left, float Top, float Right, float Bottom)
{
    public Edges(float all)
        : this(all, all, all, all)
    {
    }

    /// <summary>What they take of the rectangle's size.</summary>
    public Vector2 Size => new(Left + Right, Top + Bottom);
}
