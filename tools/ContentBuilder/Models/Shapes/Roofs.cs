/*
 * Builds roofs from their measurements. Gabled and Hipped let Cover lay each slope flat with its
 * lower edge on x, then tilt it, move it out to the eaves and turn it to its side, and AddRidge
 * covers the seams where slopes meet. Tiles returns such a slope still lying flat, while Round
 * stacks open rings instead. Shades come from the random numbers in tools, so the order of
 * building decides which tile gets which shade.
 */
using System.Numerics;
using Brenvale.ContentBuilder.Models.Geometry;
using Brenvale.ContentBuilder.Models.Recipes;
using Brenvale.Engine;

namespace Brenvale.ContentBuilder.Models.Shapes;

/// <summary>Roofs, covered with single tiles whose shades differ a little.</summary>
internal static class Roofs
{
    /// <summary>size (along the ridge, height, depth), rows, thick: two slopes; the ridge runs along x.</summary>
    public static Solid Gabled(Attributes values, Tools tools)
    {
        var size = values.Vector("size", Vector3.One);
        var cover = Cover.Read(values);
        // The slope is the long side of a triangle made by the height and half the depth: height 3
        // and depth 8 give a length of 5 and a pitch of about 37 degrees.
        var length = MathF.Sqrt(size.Y * size.Y + size.Z * size.Z / 4);
        var pitch = MathF.Atan2(size.Y, size.Z / 2) / Angles.ToRadians;
        var solid = new Solid();
        for (var side = 0; side < 2; side++)
        {
            var slope = cover.Lay(new Vector2(size.X), length, tools.Random);
            // The tilt must come before the move, because it has to turn about the lower edge,
            // which lies on the origin.
            var place = Matrix4x4.CreateFromQuaternion(Angles.ToRotation(-pitch, 0, 0)) * Matrix4x4.CreateTranslation(0, 0, -size.Z / 2);
            // Side 1 is turned half round, so both slopes rise to the same ridge line.
            solid.Append(slope, place * Matrix4x4.CreateRotationY(MathF.PI * side), Vector3.One);
        }

        AddRidge(solid, new Vector3(-size.X / 2, size.Y, 0), new Vector3(size.X / 2, size.Y, 0), cover.Thick);
        return solid;
    }

    /// <summary>size, ridge (its length), rows, thick: four slopes.</summary>
    public static Solid Hipped(Attributes values, Tools tools)
    {
        var (size, ridge) = (values.Vector("size", Vector3.One), values.Number("ridge", 0));
        var cover = Cover.Read(values);
        var solid = new Solid();
        for (var side = 0; side < 4; side++)
        {
            // Odd sides are the ends: they narrow to a point, while the other two narrow to the
            // length of the ridge.
            var isEnd = side % 2 == 1;
            var (lower, upper) = isEnd ? (size.Z, 0f) : (size.X, ridge);
            // How far a slope reaches inwards. With size 6 by 4 and a ridge of 2, the ends run (6
            // - 2) / 2 = 2 and the long sides 4 / 2 = 2, so all four have the same pitch.
            var run = isEnd ? (size.X - ridge) / 2 : size.Z / 2;
            var start = isEnd ? size.X / 2 : size.Z / 2;
            var pitch = MathF.Atan2(size.Y, run) / Angles.ToRadians;
            var slope = cover.Lay(new Vector2(lower, upper), MathF.Sqrt(size.Y * size.Y + run * run), tools.Random);
            var place = Matrix4x4.CreateFromQuaternion(Angles.ToRotation(-pitch, 0, 0)) * Matrix4x4.CreateTranslation(0, 0, -start);
            solid.Append(slope, place * Matrix4x4.CreateRotationY(MathF.PI / 2 * side), Vector3.One);
        }

        var top = new Vector3(ridge / 2, size.Y, 0);
        // One bar from each corner at the eaves to the end of the ridge on its own side.
        foreach (var (x, z) in new[] { (1, 1), (1, -1), (-1, 1), (-1, -1) })
        {
            AddRidge(solid, new Vector3(size.X / 2 * x, 0, size.Z / 2 * z), top * new Vector3(x, 1, 1), cover.Thick);
        }

        // Without a length both ends are the same point, and a bar between them would have no
        // direction.
        if (ridge > 0) AddRidge(solid, top * new Vector3(-1, 1, 1), top, cover.Thick);
        return solid;
    }

    /// <summary>size (width and length), rows, thick: one slope, lying flat, its lower edge in front.</summary>
    public static Solid Tiles(Attributes values, Tools tools)
    {
        var size = values.Pair("size", Vector2.One);
        // Without top the upper edge is as wide as the lower one.
        return Cover.Read(values).Lay(new Vector2(size.X, values.Number("top", size.X)), size.Y, tools.Random);
    }

    /// <summary>r, h, rows, top, sides: a round or many-sided roof that ends in a point.</summary>
    public static Solid Round(Attributes values, Tools tools)
    {
        var (radius, height, rows) = (values.Number("r", 0.5f), values.Number("h", 0.6f), values.Count("rows", 6));
        var (top, sides, lip) = (values.Number("top", 0), values.Count("sides", 16), values.Number("thick", 0.02f));
        // At 1 the roof is a straight cone; above 1 it sinks inwards. With 2, radius 1 and top 0,
        // the radius halfway up is 0.25 instead of 0.5.
        var curve = values.Number("curve", 1);
        // Both outlines have radius 1, so the scale of a ring is its radius.
        var outline = sides < 9 ? Outline.Regular(1, sides, 0) : Outline.Circle(1, sides);
        var solid = new Solid();
        for (var row = 0; row < rows; row++)
        {
            var (lower, upper) = (RadiusAt(row), RadiusAt(row + 1));
            var (from, to) = (height * row / rows, height * (row + 1) / rows);
            // Each row begins a lip lower and wider than the line of the roof and so overlaps the
            // row beneath it. The small addition at the upper end keeps the tip from shrinking to
            // radius 0.
            var ring = new Loft(outline,
                [new Ring(from - lip, lower * 0.9f), new Ring(from - lip * 0.6f, lower + lip), new Ring(to, upper + 0.001f)]);
            // Rows stay open at both ends, and their shades run from 0.94 to 1.06.
            solid.Append(ring.Build(hasLids: false), Matrix4x4.Identity, new Vector3(1 + (tools.Random.NextSingle() - 0.5f) * 0.12f));
        }

        return solid;

        float RadiusAt(int row) => top + (radius - top) * MathF.Pow(1 - (float)row / rows, curve);
    }

    /// <summary>size, top (width and depth of the upper end), lift, ribs, thick: slopes that swing up towards their corners.</summary>
    public static Solid Curved(Attributes values, Tools tools) => new SwungRoof(
        values.Vector("size", Vector3.One), values.Pair("top", new Vector2(0.2f)), values.Number("lift", 0.1f),
        values.Count("ribs", 14), values.Number("thick", 0.04f)).Build();

    /// <summary>
    /// The two points must differ, since the bar takes its direction from the line between them.
    /// </summary>
    internal static void AddRidge(Solid solid, Vector3 from, Vector3 to, float thick)
    {
        var ridge = Loft.Block(Outline.Circle(thick * 1.1f, 8), Vector3.Distance(from, to), thick * 0.3f);
        solid.Append(ridge, Blocks.Between(from, to), new Vector3(0.9f));
    }
}
