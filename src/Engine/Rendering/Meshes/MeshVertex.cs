using System.Numerics;
using System.Runtime.InteropServices;

namespace Brenvale.Engine;

/// <summary>
/// A vertex, as files and graphics cards hold it. The colour tints the material; its opacity is how open the
/// place is to light from all around: 1 on an outer edge, less in a corner.
/// </summary>
[StructLayout(LayoutKind.Sequential)]
public record struct MeshVertex(Vector3 Position, Vector2 Uv, uint Color, uint PackedNormal)
{
    public MeshVertex(Vector3 position, Vector3 normal, Vector2 uv, Color color)
        : this(position, uv, color.Pack(), PackDirection(normal))
    {
    }

    public readonly Vector3 Normal =>
        new((sbyte)PackedNormal / 127f, (sbyte)(PackedNormal >> 8) / 127f, (sbyte)(PackedNormal >> 16) / 127f);

    /// <summary>A unit vector in three signed bytes, x lowest.</summary>
    public static uint PackDirection(Vector3 direction)
    {
        return Part(direction.X) | Part(direction.Y) << 8 | Part(direction.Z) << 16;

        static uint Part(float value) => (byte)(sbyte)MathF.Round(Math.Clamp(value, -1, 1) * 127);
    }
}
