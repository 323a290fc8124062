using System.Numerics;

namespace Brenvale.Engine;

/// <summary>
/// The triangles of one graphic, in pieces that share a texture. Kept from frame to frame while the graphic stays as it is.
/// </summary>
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

    /// <summary>Makes room for so many more rectangles at once.</summary>
    public void Reserve(int quads)
    {
        Vertices.EnsureCapacity(Vertices.Count + quads * 4);
        Indices.EnsureCapacity(Indices.Count + quads * 6);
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
        var (min, max) = (area.Min, area.Max);
        AddQuad(new(min, 0), new(min.X, max.Y, 0), new(max, 0), new(max.X, min.Y, 0), uv, color);
    }

    /// <summary>Adds a rectangle that lies anywhere in space, from its lower left corner on clockwise.</summary>
    public void AddQuad(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Box2 uv, Color color)
    {
        var first = Vertices.Count;
        Vertices.Add(new UiVertex(a, new Vector2(uv.Min.X, uv.Max.Y), color));
        Vertices.Add(new UiVertex(b, uv.Min, color));
        Vertices.Add(new UiVertex(c, new Vector2(uv.Max.X, uv.Min.Y), color));
        Vertices.Add(new UiVertex(d, uv.Max, color));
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
            if (!TryFindParts(a, b, c, place, out var partB, out var partC) || partB < 0 || partC < 0 || partB + partC > 1) continue;
            uv = Mix(a, b, c, partB, partC);
            return true;
        }

        uv = default;
        return false;
    }

    /// <summary>
    /// Moves the outer edges of the whole outward. The texture goes on there: what lies around the picture comes into sight.
    /// </summary>
    public void Grow(float margin)
    {
        var before = Vertices.ToArray();
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var vertex in before) (min, max) = (Vector2.Min(min, Flat(vertex)), Vector2.Max(max, Flat(vertex)));
        for (var i = 0; i < Indices.Count; i++)
        {
            var first = i - i % 3;
            var (a, b, c) = (before[Indices[first]], before[Indices[first + 1]], before[Indices[first + 2]]);
            var vertex = before[Indices[i]];
            var place = Flat(vertex)
                + margin * new Vector2(Outward(vertex.Position.X, min.X, max.X), Outward(vertex.Position.Y, min.Y, max.Y));
            if (!TryFindParts(a, b, c, place, out var partB, out var partC)) continue;
            Vertices[Indices[i]] = vertex with { Position = new Vector3(place, vertex.Position.Z), Uv = Mix(a, b, c, partB, partC) };
        }
    }

    private static int Outward(float place, float min, float max) => place == min ? -1 : place == max ? 1 : 0;

    private static Vector2 Mix(UiVertex a, UiVertex b, UiVertex c, float partB, float partC) =>
        a.Uv + (b.Uv - a.Uv) * partB + (c.Uv - a.Uv) * partC;

    /// <summary>How much of two corners makes up a place; false for a triangle without any width.</summary>
    private static bool TryFindParts(UiVertex a, UiVertex b, UiVertex c, Vector2 place, out float partB, out float partC)
    {
        var (toB, toC, toPlace) = (Flat(b) - Flat(a), Flat(c) - Flat(a), place - Flat(a));
        var whole = Cross(toB, toC);
        (partB, partC) = (Cross(toPlace, toC) / whole, Cross(toB, toPlace) / whole);
        return whole != 0;
    }

    private static Vector2 Flat(UiVertex vertex) => new(vertex.Position.X, vertex.Position.Y);

    private static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
}
