using System.Numerics;

namespace Brenvale.Engine.Tests.Rendering;

/// <summary>A corner of a triangle; the colour is four bytes, red lowest.</summary>
public readonly record struct DrawnCorner(Vector3 Place, Vector3 Facing, Vector2 Uv, uint Color)
{
    public static DrawnCorner Of(MeshVertex vertex) => new(vertex.Position, vertex.Normal, vertex.Uv, vertex.Color);

    public static DrawnCorner Of(FlatVertex vertex) => new(vertex.Position, default, vertex.Uv, vertex.Color);
}
