using System.Numerics;
using System.Runtime.InteropServices;

namespace Brenvale.Engine;

/// <summary>Builds a mesh vertex by vertex.</summary>
public sealed class MeshBuilder
{
    private readonly List<MeshVertex> vertices = [];
    private readonly List<ushort> indices = [];

    /// <summary>The colour of the vertices that are added from now on.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>Adds a vertex and returns its index.</summary>
    public int Add(Vector3 position, Vector3 normal, Vector2 uv = default)
    {
        vertices.Add(new MeshVertex(position, Vector3.Normalize(normal), uv, Color));
        return vertices.Count - 1;
    }

    /// <summary>Adds a triangle, clockwise as seen from outside.</summary>
    public void AddTriangle(int a, int b, int c) => indices.AddRange([(ushort)a, (ushort)b, (ushort)c]);

    /// <summary>Adds a face of a solid that is convex around the origin; the winding does not matter.</summary>
    public void AddOutward(params ReadOnlySpan<int> corners)
    {
        var (a, b, c) = (vertices[corners[0]].Position, vertices[corners[1]].Position, vertices[corners[2]].Position);
        var isClockwise = Vector3.Dot(Vector3.Cross(b - a, c - a), a + b + c) > 0;
        for (var i = 2; i < corners.Length; i++)
        {
            if (isClockwise) AddTriangle(corners[0], corners[i - 1], corners[i]);
            else AddTriangle(corners[0], corners[i], corners[i - 1]);
        }
    }

    /// <summary>Adds a flat face with sharp edges; its corners run clockwise as seen from outside.</summary>
    public void AddFace(params ReadOnlySpan<Vector3> corners)
    {
        var normal = Vector3.Cross(corners[1] - corners[0], corners[2] - corners[0]);
        var right = Vector3.Normalize(corners[^1] - corners[0]);
        var up = Vector3.Normalize(Vector3.Cross(right, normal));
        var first = vertices.Count;
        foreach (var corner in corners)
        {
            var way = corner - corners[0];
            Add(corner, normal, new Vector2(Vector3.Dot(way, right), -Vector3.Dot(way, up)));
        }

        for (var i = 2; i < corners.Length; i++) AddTriangle(first, first + i - 1, first + i);
    }

    /// <summary>Joins two rows of corners of the same length, the second one lying above or further out.</summary>
    public void AddStrip(int firstRow, int secondRow, int count)
    {
        for (var i = 0; i + 1 < count; i++)
        {
            AddTriangle(firstRow + i, secondRow + i, secondRow + i + 1);
            AddTriangle(firstRow + i, secondRow + i + 1, firstRow + i + 1);
        }
    }

    public Mesh ToMesh() => new(CollectionsMarshal.AsSpan(vertices), CollectionsMarshal.AsSpan(indices));
}
