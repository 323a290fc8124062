using System.Numerics;

namespace Brenvale.Engine;

/// <summary>An axis-aligned bounding box, by its centre and half its size.</summary>
public readonly record struct Box3(Vector3 Centre, Vector3 Extents)
{
    public Vector3 Min => Centre - Extents;

    public Vector3 Max => Centre + Extents;

    public Vector3 Size => Extents * 2;

    public static Box3 Between(Vector3 min, Vector3 max) => new((min + max) / 2, (max - min) / 2);

    /// <summary>The smallest box around both.</summary>
    public Box3 Join(Box3 other) => Between(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));

    /// <summary>The box around this one after it was moved, turned and scaled.</summary>
    public Box3 Transform(in Matrix4x4 matrix)
    {
        var x = new Vector3(matrix.M11, matrix.M12, matrix.M13) * Extents.X;
        var y = new Vector3(matrix.M21, matrix.M22, matrix.M23) * Extents.Y;
        var z = new Vector3(matrix.M31, matrix.M32, matrix.M33) * Extents.Z;
        return new Box3(Vector3.Transform(Centre, matrix), Vector3.Abs(x) + Vector3.Abs(y) + Vector3.Abs(z));
    }
}
