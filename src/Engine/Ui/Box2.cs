using System.Numerics;

namespace Brenvale.Engine;

/// <summary>An upright rectangle: its lower left corner and its size.</summary>
public readonly record struct Box2(Vector2 Min, Vector2 Size)
{
    public Box2(float x, float y, float width, float height)
        : this(new Vector2(x, y), new Vector2(width, height))
    {
    }

    public Vector2 Max => Min + Size;

    public Vector2 Centre => Min + Size / 2;

    public float Width => Size.X;

    public float Height => Size.Y;

    public bool Contains(Vector2 point) => point.X >= Min.X && point.Y >= Min.Y && point.X < Max.X && point.Y < Max.Y;

    public bool Overlaps(Box2 other) =>
        Min.X < other.Max.X && other.Min.X < Max.X && Min.Y < other.Max.Y && other.Min.Y < Max.Y;

    /// <summary>The common part; empty when there is none.</summary>
    public Box2 And(Box2 other)
    {
        var min = Vector2.Max(Min, other.Min);
        return new Box2(min, Vector2.Max(Vector2.Zero, Vector2.Min(Max, other.Max) - min));
    }

    /// <summary>The smallest box that holds both.</summary>
    public Box2 Join(Box2 other)
    {
        var min = Vector2.Min(Min, other.Min);
        return new Box2(min, Vector2.Max(Max, other.Max) - min);
    }
}
