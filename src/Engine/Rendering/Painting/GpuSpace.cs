using System.Numerics;

namespace Brenvale.Engine;

/// <summary>
/// Converts matrices to the GPU's convention: depth from -1 to 1, row-major.
/// </summary>
internal static class GpuSpace
{
    private static readonly Matrix4x4 Deepen = new(
        1, 0, 0, 0,
        0, 1, 0, 0,
        0, 0, 2, 0,
        0, 0, -1, 1);

    public static Matrix4x4 ToClip(Matrix4x4 view, Matrix4x4 projection) => view * projection * Deepen;

    /// <summary>Writes the three rows that give a moved point's x, y and z.</summary>
    public static void WriteRows(in Matrix4x4 matrix, Span<Vector4> rows)
    {
        rows[0] = new Vector4(matrix.M11, matrix.M21, matrix.M31, matrix.M41);
        rows[1] = new Vector4(matrix.M12, matrix.M22, matrix.M32, matrix.M42);
        rows[2] = new Vector4(matrix.M13, matrix.M23, matrix.M33, matrix.M43);
    }

    /// <summary>Writes the four lines of a matrix, which shaders read as columns.</summary>
    public static void WriteMatrix(in Matrix4x4 matrix, Span<Vector4> columns)
    {
        columns[0] = new Vector4(matrix.M11, matrix.M12, matrix.M13, matrix.M14);
        columns[1] = new Vector4(matrix.M21, matrix.M22, matrix.M23, matrix.M24);
        columns[2] = new Vector4(matrix.M31, matrix.M32, matrix.M33, matrix.M34);
        columns[3] = new Vector4(matrix.M41, matrix.M42, matrix.M43, matrix.M44);
    }

    /// <summary>
    /// Writes the rows of the normal matrix.
    /// True when the object is mirrored.
    /// </summary>
    public static bool WriteNormalRows(in Matrix4x4 matrix, Span<Vector4> rows)
    {
        var right = new Vector3(matrix.M11, matrix.M12, matrix.M13);
        var up = new Vector3(matrix.M21, matrix.M22, matrix.M23);
        var forward = new Vector3(matrix.M31, matrix.M32, matrix.M33);
        var (x, y, z) = (Vector3.Cross(up, forward), Vector3.Cross(forward, right), Vector3.Cross(right, up));
        var isMirrored = Vector3.Dot(right, x) < 0;
        var side = isMirrored ? -1 : 1;
        rows[0] = new Vector4(x.X, y.X, z.X, 0) * side;
        rows[1] = new Vector4(x.Y, y.Y, z.Y, 0) * side;
        rows[2] = new Vector4(x.Z, y.Z, z.Z, 0) * side;
        return isMirrored;
    }
}
