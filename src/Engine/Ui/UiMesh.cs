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
}
