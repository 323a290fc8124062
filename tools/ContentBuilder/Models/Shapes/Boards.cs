using System.Numerics;
using Brenvale.ContentBuilder.Models.Geometry;
using Brenvale.ContentBuilder.Models.Recipes;

namespace Brenvale.ContentBuilder.Models.Shapes;

/// <summary>Boards cut along an outline, most of them upright and drawn as seen from the front.</summary>
internal static class Boards
{
    /// <summary>points (x and y, with ; between them), d, bevel.</summary>
    public static Solid Extrude(Attributes values, Tools tools) => Cut(values.Points("points"), values);

    /// <summary>points (x and z, as on a map), h, bevel: a plate that lies on the ground.</summary>
    public static Solid Plate(Attributes values, Tools tools)
    {
        var height = values.Number("h", 0.1f);
        return Loft.Block(Outline.Polygon(values.Points("points"), 0), height, Blocks.BevelOf(values, height));
    }

    /// <summary>size, open (width and height of the opening), round (its arc, 0 flat to 1 half a circle): a wall with a gateway.</summary>
    public static Solid Arch(Attributes values, Tools tools)
    {
        var size = values.Vector("size", Vector3.One);
        var open = values.Pair("open", new Vector2(size.X * 0.6f, size.Y * 0.8f));
        var arc = open.X / 2 * Math.Clamp(values.Number("round", 1), 0, 1);
        var (x, foot) = (size.X / 2, MathF.Max(open.Y - arc, 0));
        var points = new List<Vector2> { new(-x, 0), new(-x, size.Y), new(x, size.Y), new(x, 0), new(open.X / 2, 0) };
        const int Steps = 10;
        for (var i = 0; i <= Steps; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * i / Steps);
            points.Add(new Vector2(cos * open.X / 2, foot + sin * arc));
        }

        points.Add(new Vector2(-open.X / 2, 0));
        return Cut([.. points.Distinct()], values, size.Z);
    }

    /// <summary>size: the three-cornered wall under a roof whose ridge runs along z.</summary>
    public static Solid Gable(Attributes values, Tools tools)
    {
        var size = values.Vector("size", Vector3.One);
        return Cut([new(-size.X / 2, 0), new(0, size.Y), new(size.X / 2, 0)], values, size.Z);
    }

    /// <summary>size: a ramp that rises to the right.</summary>
    public static Solid Wedge(Attributes values, Tools tools)
    {
        var size = values.Vector("size", Vector3.One);
        return Cut([new(-size.X / 2, 0), new(size.X / 2, size.Y), new(size.X / 2, 0)], values, size.Z);
    }

    internal static Solid Cut(IReadOnlyList<Vector2> points, Attributes values, float? thickness = null)
    {
        var depth = thickness ?? values.Number("d", 0.1f);
        return Stand(Loft.Block(Outline.Polygon(points, 0), depth, Blocks.BevelOf(values, depth)), depth);
    }

    /// <summary>Raises what lies on the ground, so that its upper side looks to the front.</summary>
    internal static Solid Stand(Solid lying, float depth)
    {
        var solid = new Solid();
        solid.Append(lying, new Matrix4x4(1, 0, 0, 0, 0, 0, -1, 0, 0, 1, 0, 0, 0, 0, depth / 2, 1), Vector3.One);
        return solid;
    }
}
