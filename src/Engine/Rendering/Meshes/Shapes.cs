/*
 * Builds each solid in a fresh MeshBuilder: vertices go in first in a fixed order, then index
 * arithmetic that relies on this order joins them, so the two must change together. Box numbers
 * vertices by corner and axis, and round solids use rings of sides + 1 vertices. Boxes and lids
 * get their winding from AddOutward, which judges it from the origin, so they must stay centred
 * there.
 */
using System.Numerics;

namespace Brenvale.Engine;

/// <summary>Primitive meshes, one unit wide and high around their origin unless stated otherwise.</summary>
public static class Shapes
{
    /// <summary>A box whose edges are rounded off, so that they catch the light as those of real blocks do.</summary>
    public static Mesh Box(Vector3 size, float rounding = 0)
    {
        var builder = new MeshBuilder();
        // Bits 0, 1 and 2 of a corner's number choose the positive end of x, y and z: corner 5 has
        // side (1, -1, 1). The axis loop is the inner one because Vertex expects a corner's three
        // vertices in a row.
        for (var corner = 0; corner < 8; corner++)
        {
            var side = new Vector3((corner & 1) * 2 - 1, (corner >> 1 & 1) * 2 - 1, (corner >> 2) * 2 - 1);
            for (var axis = 0; axis < 3; axis++) AddCorner(builder, size / 2, side, axis, rounding);
        }

        for (var axis = 0; axis < 3; axis++)
        {
            var (right, up) = (1 << (axis + 1) % 3, 1 << (axis + 2) % 3);
            AddBoxFace(builder, axis, 0, right, up);
            AddBoxFace(builder, axis, 1 << axis, right, up);
            if (rounding > 0) AddBoxEdges(builder, axis, right, up);
        }

        // Without rounding a corner's three vertices coincide, and there is no triangle to fill.
        for (var corner = 0; corner < 8 && rounding > 0; corner++) builder.AddOutward(corner * 3, corner * 3 + 1, corner * 3 + 2);
        return builder.ToMesh();
    }

    public static Mesh Cylinder(float radius = 0.5f, float height = 1, int sides = 24) => Cone(radius, radius, height, sides);

    public static Mesh Cone(float radius = 0.5f, float height = 1, int sides = 24) => Cone(radius, 0, height, sides);

    /// <summary>A round solid that narrows from its lower to its upper end.</summary>
    public static Mesh Cone(float lowerRadius, float upperRadius, float height, int sides = 24)
    {
        var builder = new MeshBuilder();
        // Tilts the normals square to the side: radii 0.5 and 0 with height 1 give 0.5, so a side
        // running (-0.5, 1) gets the normal (1, 0.5). The height must not be zero.
        var slope = (lowerRadius - upperRadius) / height;
        var lower = AddRing(builder, lowerRadius, -height / 2, slope, sides);
        var upper = AddRing(builder, upperRadius, height / 2, slope, sides);
        builder.AddStrip(lower, upper, sides + 1);
        AddLid(builder, lowerRadius, -height / 2, sides);
        AddLid(builder, upperRadius, height / 2, sides);
        return builder.ToMesh();
    }

    public static Mesh Sphere(float radius = 0.5f, int sides = 24)
    {
        var builder = new MeshBuilder();
        // Ring 0 is the bottom pole and the last ring the top one: 24 sides give 13 rings of 25
        // vertices. Indices are 16 bits wide, so 361 sides still fit and 362 do not.
        var rings = sides / 2;
        for (var ring = 0; ring <= rings; ring++)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * ring / rings);
            for (var i = 0; i <= sides; i++)
            {
                var way = Around(i, sides) * sin - Vector3.UnitY * cos;
                builder.Add(way * radius, way, new Vector2((float)i / sides, 1 - (float)ring / rings));
            }

            // A strip needs the ring below it, so the first ring adds none.
            if (ring > 0) builder.AddStrip((ring - 1) * (sides + 1), ring * (sides + 1), sides + 1);
        }

        return builder.ToMesh();
    }

    /// <summary>A ramp or half a roof: its high side is at the back.</summary>
    public static Mesh Wedge(Vector3 size)
    {
        var (x, y, z) = (size.X / 2, size.Y / 2, size.Z / 2);
        var builder = new MeshBuilder();
        // AddFace takes the normal from the order of the corners, so they must run clockwise from
        // outside.
        builder.AddFace(new(-x, -y, -z), new(-x, y, z), new(x, y, z), new(x, -y, -z));
        builder.AddFace(new(x, -y, z), new(x, y, z), new(-x, y, z), new(-x, -y, z));
        builder.AddFace(new(-x, -y, z), new(-x, -y, -z), new(x, -y, -z), new(x, -y, z));
        builder.AddFace(new(-x, -y, z), new(-x, y, z), new(-x, -y, -z));
        builder.AddFace(new(x, -y, -z), new(x, y, z), new(x, -y, z));
        return builder.ToMesh();
    }

    // Each corner of a box has one vertex for each of its three faces; edges and corners lie between them.
    private static void AddCorner(MeshBuilder builder, Vector3 half, Vector3 side, int axis, float rounding)
    {
        var normal = Vector3.Zero;
        normal[axis] = side[axis];
        // With size 2 and rounding 0.1, the x vertex of corner 7 lies at (1, 0.9, 0.9). Rounding
        // must stay below half the shortest side, or the corners cross over.
        var position = (half - new Vector3(rounding)) * side + normal * rounding;
        var uv = new Vector2(side[(axis + 1) % 3], -side[(axis + 2) % 3]) / 2 + new Vector2(0.5f);
        builder.Add(position, normal, uv);
    }

    private static void AddBoxFace(MeshBuilder builder, int axis, int corner, int right, int up) =>
        builder.AddOutward(Vertex(corner, axis), Vertex(corner | right, axis), Vertex(corner | right | up, axis),
            Vertex(corner | up, axis));

    private static void AddBoxEdges(MeshBuilder builder, int axis, int right, int up)
    {
        var (a, b) = ((axis + 1) % 3, (axis + 2) % 3);
        // The four edges along this axis; each quad joins the faces a and b that meet there.
        foreach (var corner in (ReadOnlySpan<int>)[0, right, up, right | up])
        {
            var other = corner | 1 << axis;
            builder.AddOutward(Vertex(corner, a), Vertex(other, a), Vertex(other, b), Vertex(corner, b));
        }
    }

    private static int Vertex(int corner, int axis) => corner * 3 + axis;

    private static Vector3 Around(int step, int steps)
    {
        var (sin, cos) = MathF.SinCos(MathF.Tau * step / steps);
        return new Vector3(cos, 0, sin);
    }

    /// <summary>
    /// The last vertex repeats the first one's place with u at 1 instead of 0, so that the texture
    /// does not run backwards across the seam.
    /// </summary>
    private static int AddRing(MeshBuilder builder, float radius, float height, float slope, int sides)
    {
        var first = 0;
        for (var i = 0; i <= sides; i++)
        {
            var way = Around(i, sides);
            var vertex = builder.Add(way * radius + Vector3.UnitY * height, way + Vector3.UnitY * slope,
                new Vector2((float)i / sides, height > 0 ? 0 : 1));
            if (i == 0) first = vertex;
        }

        return first;
    }

    /// <summary>
    /// A lid has its own rim vertices, since those of the side carry other normals; a cone's tip
    /// needs no lid.
    /// </summary>
    private static void AddLid(MeshBuilder builder, float radius, float height, int sides)
    {
        if (radius <= 0) return;
        var normal = Vector3.UnitY * MathF.Sign(height);
        var middle = builder.Add(Vector3.UnitY * height, normal, new Vector2(0.5f));
        for (var i = 0; i < sides; i++)
        {
            var way = Around(i, sides);
            builder.Add(way * radius + Vector3.UnitY * height, normal, new Vector2(way.X, -way.Z) / 2 + new Vector2(0.5f));
        }

        // The remainder closes the fan: with 24 sides, the last triangle joins rim vertices 23 and
        // 0.
        for (var i = 0; i < sides; i++) builder.AddOutward(middle, middle + 1 + i, middle + 1 + (i + 1) % sides);
    }
}
