using System.Numerics;

namespace Brenvale.Engine;

/// <summary>An upright box in space: its lowest corner and its size.</summary>
public readonly record struct Box3(Vector3 Min, Vector3 Size)
{
    public Vector3 Max => Min + Size;

    public Vector3 Centre => Min + Size / 2;

    /// <summary>Half the size: the way from the centre to the highest corner.</summary>
    public Vector3 Extents => Size / 2;

    public static Box3 Between(Vector3 a, Vector3 b)
    {
        var min = Vector3.Min(a, b);
        return new Box3(min, Vector3.Max(a, b) - min);
    }

    public static Box3 Around(ReadOnlySpan<Vector3> points)
    {
        if (points.IsEmpty) return default;
        var (min, max) = (points[0], points[0]);
        foreach (var point in points) (min, max) = (Vector3.Min(min, point), Vector3.Max(max, point));
        return new Box3(min, max - min);
    }

    /// <summary>The smallest box that holds both.</summary>
    public Box3 With(Box3 other) => Between(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));

    /// <summary>The smallest upright box around this one after it was moved.</summary>
    public Box3 Transform(in Matrix4x4 matrix)
    {
        var half = Extents;
        var right = Vector3.Abs(new Vector3(matrix.M11, matrix.M12, matrix.M13)) * half.X;
        var up = Vector3.Abs(new Vector3(matrix.M21, matrix.M22, matrix.M23)) * half.Y;
        var forward = Vector3.Abs(new Vector3(matrix.M31, matrix.M32, matrix.M33)) * half.Z;
        var reach = right + up + forward;
        return new Box3(Vector3.Transform(Centre, matrix) - reach, reach * 2);
    }
}
