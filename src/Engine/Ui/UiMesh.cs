using System.Numerics;

namespace Brenvale.Engine;

/// <summary>The triangles of one graphic, in pieces that share a texture. Kept from frame to frame while the graphic stays as it is.</summary>
public sealed class UiMesh
{
    public List<UiVertex> Vertices { get; } = [];

    /// <summary>Three numbers of vertices a triangle.</summary>
    public List<int> Indices { get; } = [];

    public List<UiMeshPart> Parts { get; } = [];

    public void Clear()
    {
        Vertices.Clear();
        Indices.Clear();
        Parts.Clear();
    }

    /// <summary>What is added from here on shows this texture; null is plain colour.</summary>
    public void Use(Texture? texture)
    {
        if (Parts.Count > 0 && ReferenceEquals(Parts[^1].Texture, texture)) return;
        Parts.Add(new UiMeshPart(texture, Indices.Count));
    }

    /// <summary>Adds an upright rectangle; <paramref name="uv"/> runs 0 to 1 over the texture, from its upper left corner.</summary>
    public void AddQuad(Box2 area, Box2 uv, Color color)
    {
        var first = Vertices.Count;
        Vertices.Add(new UiVertex(new Vector3(area.Min.X, area.Min.Y, 0), new Vector2(uv.Min.X, uv.Max.Y), color));
        Vertices.Add(new UiVertex(new Vector3(area.Min.X, area.Max.Y, 0), new Vector2(uv.Min.X, uv.Min.Y), color));
        Vertices.Add(new UiVertex(new Vector3(area.Max.X, area.Max.Y, 0), new Vector2(uv.Max.X, uv.Min.Y), color));
        Vertices.Add(new UiVertex(new Vector3(area.Max.X, area.Min.Y, 0), new Vector2(uv.Max.X, uv.Max.Y), color));
        AddTriangle(first, first + 1, first + 2);
        AddTriangle(first, first + 2, first + 3);
    }

    public void AddTriangle(int a, int b, int c)
    {
        if (Parts.Count == 0) Use(null);
        Indices.Add(a);
        Indices.Add(b);
        Indices.Add(c);
    }

    /// <summary>The point of the texture that is shown at a place; false outside of all triangles.</summary>
    public bool TryFindUv(Vector2 place, out Vector2 uv)
    {
        for (var i = 0; i < Indices.Count; i += 3)
        {
            var (a, b, c) = (Vertices[Indices[i]], Vertices[Indices[i + 1]], Vertices[Indices[i + 2]]);
            var (toB, toC, toPlace) = (Flat(b) - Flat(a), Flat(c) - Flat(a), place - Flat(a));
            var whole = Cross(toB, toC);
            if (whole == 0) continue;
            var (partB, partC) = (Cross(toPlace, toC) / whole, Cross(toB, toPlace) / whole);
            if (partB < 0 || partC < 0 || partB + partC > 1) continue;
            uv = a.Uv + (b.Uv - a.Uv) * partB + (c.Uv - a.Uv) * partC;
            return true;
        }

        uv = default;
        return false;
    }

    private static Vector2 Flat(UiVertex vertex) => new(vertex.Position.X, vertex.Position.Y);

    private static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
}
