using System.Numerics;

namespace Brenvale.ContentBuilder.Models.Geometry;

/// <summary>Triangles, each of some material. Their corners run clockwise as seen from outside.</summary>
internal sealed class Solid
{
    public const string Paint = "Paint";

    public List<Corner> Corners { get; } = [];

    /// <summary>Three numbers of corners a triangle, by material.</summary>
    public SortedDictionary<string, List<int>> Triangles { get; } = new(StringComparer.Ordinal);

    public bool IsEmpty => Corners.Count == 0;

    public int Add(Vector3 position, Vector3 normal, float shade = 1)
    {
        Corners.Add(new Corner(position, Vector3.Normalize(normal), new Vector3(shade)));
        return Corners.Count - 1;
    }

    /// <summary>Adds a triangle that faces where its corners' normals point; one without an area is left out.</summary>
    public void Join(int a, int b, int c, string material = Paint)
    {
        var (first, second, third) = (Corners[a], Corners[b], Corners[c]);
        var facing = Vector3.Cross(second.Position - first.Position, third.Position - first.Position);
        if (facing.LengthSquared() < 1e-14f) return;
        if (Vector3.Dot(facing, first.Normal + second.Normal + third.Normal) < 0) (b, c) = (c, b);
        ListOf(material).AddRange([a, b, c]);
    }

    public void Join(int a, int b, int c, int d)
    {
        Join(a, b, c);
        Join(a, c, d);
    }

    /// <summary>Adds a flat face; its corners may run either way, it faces to the side of <paramref name="outward"/>.</summary>
    public void AddFace(Vector3 outward, float shade, params ReadOnlySpan<Vector3> corners)
    {
        var normal = Vector3.Cross(corners[1] - corners[0], corners[^1] - corners[0]);
        if (normal.LengthSquared() < 1e-14f) normal = outward;
        if (Vector3.Dot(normal, outward) < 0) normal = -normal;
        var first = Corners.Count;
        foreach (var corner in corners) Add(corner, normal, shade);
        for (var i = 2; i < corners.Length; i++) Join(first, first + i - 1, first + i);
    }

    /// <summary>Adds all triangles of another solid, moved, and painted unless they have a colour of their own.</summary>
    public void Append(Solid other, in Matrix4x4 place, Vector3 color, string? material = null)
    {
        var first = Corners.Count;
        Corners.EnsureCapacity(first + other.Corners.Count);
        var isMirrored = place.GetDeterminant() < 0;
        Matrix4x4.Invert(place, out var inverse);
        var turn = Matrix4x4.Transpose(inverse);
        foreach (var corner in other.Corners)
        {
            Corners.Add(corner with
            {
                Position = Vector3.Transform(corner.Position, place),
                Normal = Vector3.Normalize(Vector3.TransformNormal(corner.Normal, turn)),
                Color = corner.Color * color,
            });
        }

        foreach (var (name, triangles) in other.Triangles)
        {
            var list = ListOf(name == Paint ? material ?? name : name);
            list.EnsureCapacity(list.Count + triangles.Count);
            for (var i = 0; i < triangles.Count; i += 3)
            {
                var (b, c) = isMirrored ? (triangles[i + 2], triangles[i + 1]) : (triangles[i + 1], triangles[i + 2]);
                list.AddRange([first + triangles[i], first + b, first + c]);
            }
        }
    }

    public List<int> ListOf(string material)
    {
        if (!Triangles.TryGetValue(material, out var list)) Triangles[material] = list = [];
        return list;
    }
}
