/*
 * Carries an Outline through a stack of Rings to make a Solid. Block works out the rings of a
 * bevelled block; Build lays a strip of quads between neighbouring rings, then closes both ends
 * with lids. The first lid faces down and the last one up, so rings start at the lower end. Each
 * strip adds corners of its own, whose normals decide whether the light runs on or breaks where
 * two strips meet.
 */
using System.Numerics;

namespace Brenvale.ContentBuilder.Models.Geometry;

/// <summary>
/// A solid between rings of one outline: boxes, columns, vases and everything cut from a board are such. Where two levels meet
/// at a small angle, the surface looks round.
/// </summary>
internal readonly struct Loft(Outline outline, IReadOnlyList<Ring> rings)
{
    /// <summary>
    /// The cosine of that angle, about 37 degrees: the dot product of two normals is held against
    /// it.
    /// </summary>
    private const float LargestRoundAngle = 0.8f;

    // A narrower bevel would be less than a pixel wide, and cost as much as a wide one.
    private const float SmallestBevel = 0.004f;

    /// <summary>The outline from the ground up, with all edges bevelled, its upper end scaled.</summary>
    public static Solid Block(Outline outline, float height, float bevel, float upperScale = 1)
    {
        // Leaves at least a tenth of the height between the two bevels, so the rings stay in
        // order.
        bevel = MathF.Min(bevel, height * 0.45f);
        if (bevel < SmallestBevel) return new Loft(outline, [new Ring(0), new Ring(height, upperScale)]).Build();
        // The inner rings keep to the slope: height 1, bevel 0.1 and upperScale 0.5 give scales
        // 0.95 and 0.55.
        return new Loft(
            outline,
            [
                new Ring(0, 1, bevel, IsSoft: true),
                new Ring(bevel, 1 + (upperScale - 1) * bevel / height),
                new Ring(height - bevel, upperScale + (1 - upperScale) * bevel / height, 0, IsSoft: true),
                new Ring(height, upperScale, upperScale > 0.05f ? bevel : 0),
            ]).Build();
    }

    public Solid Build(bool hasLids = true)
    {
        var solid = new Solid();
        for (var strip = 0; strip + 1 < rings.Count; strip++) AddStrip(solid, strip);
        if (!hasLids) return solid;
        AddLid(solid, 0, -Vector3.UnitY);
        AddLid(solid, rings.Count - 1, Vector3.UnitY);
        return solid;
    }

    private Vector3 PlaceOf(int point, int ring)
    {
        var at = outline.Points[point % outline.Points.Count];
        var level = rings[ring];
        // The inset comes after the scale, so a bevel stays as wide on a scaled ring.
        var flat = at.Place * level.Scale - at.Outward * level.Inset;
        return new Vector3(flat.X, level.Height, flat.Y);
    }

    private void AddStrip(Solid solid, int strip)
    {
        var count = outline.Points.Count;
        var first = solid.Corners.Count;
        for (var point = 0; point < count; point++)
        {
            solid.Add(PlaceOf(point, strip), NormalAt(point, strip, strip));
            solid.Add(PlaceOf(point, strip + 1), NormalAt(point, strip, strip + 1));
        }

        for (var point = 0; point < count; point++)
        {
            // Corners lie in pairs, lower then upper. The two points of a sharp corner share a
            // place, so Join drops the quad between them.
            var (a, b) = (first + point * 2, first + (point + 1) % count * 2);
            solid.Join(a, b, b + 1, a + 1);
        }
    }

    private Vector3 NormalAt(int point, int strip, int ring)
    {
        var own = NormalOf(point, strip);
        var other = NormalOf(point, ring == strip ? strip - 1 : strip + 1);
        // A bevel takes the normals of its neighbours outright, so they keep their own beside it,
        // and both sides of the edge agree. The sum needs no scaling, as Solid.Add normalizes.
        if (rings[strip].IsSoft) return other;
        return Vector3.Dot(own, other) > LargestRoundAngle && !IsSoft(ring == strip ? strip - 1 : strip + 1) ? own + other : own;
    }

    private bool IsSoft(int strip) => strip >= 0 && strip + 1 < rings.Count && rings[strip].IsSoft;

    /// <summary>Where a strip faces at one point of the outline; beyond the first and the last one are the lids.</summary>
    private Vector3 NormalOf(int point, int strip)
    {
        if (strip < 0) return -Vector3.UnitY;
        if (strip + 1 >= rings.Count) return Vector3.UnitY;
        var side = outline.Points[point].Normal;
        var outward = new Vector3(side.X, 0, side.Y);
        var way = PlaceOf(point, strip + 1) - PlaceOf(point, strip);
        // At right angles to the way up the strip: one that widens by 1 while rising 1 faces
        // outward and down alike. Where the next ring is lower, the normal turns inward.
        var normal = outward * way.Y - Vector3.UnitY * Vector3.Dot(way, outward);
        return normal.LengthSquared() < 1e-12f ? outward : Vector3.Normalize(normal);
    }

    private void AddLid(Solid solid, int ring, Vector3 normal)
    {
        if (rings[ring].Scale <= 0.001f) return;
        var count = outline.Points.Count;
        var first = solid.Corners.Count;
        for (var point = 0; point < count; point++) solid.Add(PlaceOf(point, ring), normal);
        // A fan around the mean point covers only a convex outline; others need Triangulator,
        // whose numbers count from the lid's first corner.
        if (outline.IsConvex)
        {
            var middle = solid.Add(new Vector3(0, rings[ring].Height, 0) + Middle(ring), normal);
            for (var point = 0; point < count; point++) solid.Join(middle, first + point, first + (point + 1) % count);
            return;
        }

        var corners = solid.Corners.Skip(first).Select(corner => new Vector2(corner.Position.X, corner.Position.Z)).ToList();
        foreach (var (a, b, c) in Triangulator.Fill(corners)) solid.Join(first + a, first + b, first + c);
    }

    private Vector3 Middle(int ring)
    {
        var sum = Vector2.Zero;
        foreach (var point in outline.Points) sum += point.Place;
        sum *= rings[ring].Scale / outline.Points.Count;
        return new Vector3(sum.X, 0, sum.Y);
    }
}
