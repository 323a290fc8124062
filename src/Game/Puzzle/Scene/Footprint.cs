/*
 * Builds one flat mesh from Outline when the component is created: a faint fill, then white dashes
 * along the edges. AddDashes spaces the dashes by distance around the outline, and Along turns
 * each distance into a point.
 */
using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>A dashed outline on the table that shows where a stage's first piece goes.</summary>
public sealed class Footprint : Component
{
    private const float DashLength = 0.12f;
    private const float DashWidth = 0.036f;
    private const float DashShare = 0.6f;
    private static readonly Color Fill = new(1, 1, 1, 0.3f);
    private Mesh? mesh;

    /// <summary>x and z of each corner of a convex outline, clockwise from above.</summary>
    public List<float> Outline = [];

    protected override void OnCreated()
    {
        // An odd count leaves a last chunk of one number, which then serves as both x and z.
        var corners = Outline.Chunk(2).Select(pair => new Vector3(pair[0], 0, pair[^1])).ToArray();
        if (corners.Length < 3) return;
        var shape = new MeshBuilder { Color = Fill };
        shape.AddFace(corners);
        shape.Color = Color.White;
        AddDashes(shape, corners);
        Owner.GetOrAdd<MeshRenderer>().Mesh = mesh = shape.ToMesh();
    }

    /// <summary>
    /// The mesh is made here, so it is released here; it is null if the outline had under three
    /// corners.
    /// </summary>
    protected override void OnDestroyed() => mesh.OrNone()?.Destroy();

    private static void AddDashes(MeshBuilder shape, Vector3[] corners)
    {
        var edges = corners.Select((corner, i) => (From: corner, To: corners[(i + 1) % corners.Length])).ToArray();
        var length = edges.Sum(edge => Vector3.Distance(edge.From, edge.To));
        // A perimeter of 2.5 gives 20 dashes, each 0.075 long with gaps of 0.05.
        var count = Math.Max((int)(length / DashLength), 8);
        for (var i = 0; i < count; i++)
        {
            var (from, to) = (Along(edges, length * i / count), Along(edges, length * (i + DashShare) / count));
            // A dash that spans a corner is drawn straight, cutting it.
            var aside = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, to - from)) * DashWidth;
            shape.AddFace(from - aside, to - aside, to, from);
        }
    }

    private static Vector3 Along((Vector3 From, Vector3 To)[] edges, float way)
    {
        foreach (var (from, to) in edges)
        {
            var length = Vector3.Distance(from, to);
            // The strict comparison skips edges of zero length, so nothing divides by zero.
            if (way < length) return Vector3.Lerp(from, to, way / length);
            way -= length;
        }

        return edges[0].From;
    }
}
