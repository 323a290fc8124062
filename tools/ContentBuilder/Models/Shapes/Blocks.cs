using System.Numerics;
using Brenvale.ContentBuilder.Models.Geometry;
using Brenvale.ContentBuilder.Models.Recipes;

namespace Brenvale.ContentBuilder.Models.Shapes;

/// <summary>Straight solids with bevelled edges.</summary>
internal static class Blocks
{
    /// <summary>size, bevel, top (how wide the upper end is, 0 to 1).</summary>
    public static Solid Box(Attributes values, Tools tools)
    {
        var size = values.Vector("size", Vector3.One);
        var bevel = BevelOf(values, MathF.Min(size.X, MathF.Min(size.Y, size.Z)));
        return Loft.Block(Outline.Rectangle(size.X, size.Z, bevel), size.Y, bevel, values.Number("top", 1));
    }

    /// <summary>r, h, top (upper radius), sides, bevel.</summary>
    public static Solid Cylinder(Attributes values, Tools tools)
    {
        var (radius, height) = (values.Number("r", 0.5f), values.Number("h", 1));
        var outline = Outline.Circle(radius, values.Count("sides", radius < 0.06f ? 8 : radius < 0.2f ? 14 : 24));
        return Loft.Block(outline, height, BevelOf(values, MathF.Min(radius, height)), values.Number("top", radius) / radius);
    }

    public static Solid Cone(Attributes values, Tools tools)
    {
        var (radius, height) = (values.Number("r", 0.5f), values.Number("h", 1));
        return new Loft(Outline.Circle(radius, values.Count("sides", 20)), [new Ring(0), new Ring(height, 0.001f)]).Build();
    }

    /// <summary>r, h, sides, top (how wide the upper end is, 0 to 1), bevel: a column with flat sides.</summary>
    public static Solid Prism(Attributes values, Tools tools)
    {
        var (radius, height) = (values.Number("r", 0.5f), values.Number("h", 1));
        var bevel = BevelOf(values, MathF.Min(radius, height));
        return Loft.Block(Outline.Regular(radius, values.Count("sides", 6), bevel), height, bevel, values.Number("top", 1));
    }

    /// <summary>from, to, thick, round: a bar between two points.</summary>
    public static Solid Beam(Attributes values, Tools tools)
    {
        var (from, to, thick) = (values.Vector("from", Vector3.Zero), values.Vector("to", Vector3.UnitY), values.Number("thick", 0.04f));
        var bevel = BevelOf(values, thick);
        var outline = values.Flag("round") ? Outline.Circle(thick / 2, 8) : Outline.Rectangle(thick, thick, bevel);
        var bar = Loft.Block(outline, Vector3.Distance(from, to), bevel);
        var solid = new Solid();
        solid.Append(bar, Between(from, to), Vector3.One);
        return solid;
    }

    /// <summary>Turns what stands upright on the origin to run from one point to another.</summary>
    internal static Matrix4x4 Between(Vector3 from, Vector3 to)
    {
        var up = Vector3.Normalize(to - from);
        var side = MathF.Abs(up.Z) > 0.99f ? Vector3.UnitX : Vector3.Normalize(Vector3.Cross(up, Vector3.UnitZ));
        var ahead = Vector3.Cross(side, up);
        return new Matrix4x4(side.X, side.Y, side.Z, 0, up.X, up.Y, up.Z, 0, ahead.X, ahead.Y, ahead.Z, 0, from.X, from.Y, from.Z, 1);
    }

    internal static float BevelOf(Attributes values, float smallest) => values.Number("bevel", MathF.Min(0.015f, smallest * 0.2f));
}
