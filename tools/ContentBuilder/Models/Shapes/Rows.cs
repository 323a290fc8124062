using System.Numerics;
using Brenvale.ContentBuilder.Models.Geometry;
using Brenvale.ContentBuilder.Models.Recipes;

namespace Brenvale.ContentBuilder.Models.Shapes;

/// <summary>Things made of many blocks in a row.</summary>
internal static class Rows
{
    /// <summary>size, steps: stairs that rise towards the back.</summary>
    public static Solid Stairs(Attributes values, Tools tools)
    {
        var (size, steps) = (values.Vector("size", Vector3.One), values.Count("steps", 4));
        var solid = new Solid();
        for (var i = 0; i < steps; i++)
        {
            var depth = size.Z * (steps - i) / steps;
            AddBlock(solid, new Vector3(size.X, size.Y / steps, depth),
                new Vector3(0, size.Y * i / steps, (size.Z - depth) / 2), 0.008f, 1);
        }

        return solid;
    }

    /// <summary>size (length, height, thickness of the posts), count, rails, pointed.</summary>
    public static Solid Fence(Attributes values, Tools tools)
    {
        var size = values.Vector("size", new Vector3(1, 0.2f, 0.03f));
        var (count, rails, isPointed) = (values.Count("count", 6), values.Count("rails", 2), values.Flag("pointed"));
        var solid = new Solid();
        for (var i = 0; i < count; i++)
        {
            var place = new Vector3((i / (count - 1f) - 0.5f) * (size.X - size.Z), 0, 0);
            AddBlock(solid, size, place, size.Z * 0.2f, Shade(tools.Random, 0.05f), size.Z);
            if (!isPointed) continue;
            var point = Loft.Block(Outline.Rectangle(size.Z, size.Z, 0), size.Z, 0, 0.01f);
            solid.Append(point, Matrix4x4.CreateTranslation(place + Vector3.UnitY * size.Y), Vector3.One);
        }

        for (var i = 0; i < rails; i++)
        {
            var height = size.Y * (i + 1) / (rails + 0.35f);
            AddBlock(solid, new Vector3(size.X, size.Z * 0.7f, size.Z * 0.5f), new Vector3(0, height - size.Z * 0.35f, 0),
                size.Z * 0.1f, 0.97f);
        }

        return solid;
    }

    /// <summary>size, count, vary: boards side by side, each of its own shade.</summary>
    public static Solid Planks(Attributes values, Tools tools)
    {
        var (size, count, isFlat) = (values.Vector("size", Vector3.One), values.Count("count", 6), values.Flag("flat"));
        var rough = values.Number("rough", 0.07f);
        var solid = new Solid();
        for (var i = 0; i < count; i++)
        {
            var shade = Shade(tools.Random, rough);
            // Standing boards lie side by side along x, flat ones along z.
            var part = isFlat ? size with { Z = size.Z / count } : size with { X = size.X / count };
            var along = (i + 0.5f) / count - 0.5f;
            var place = isFlat ? new Vector3(0, 0, along * size.Z) : new Vector3(along * size.X, 0, 0);
            var gap = isFlat ? new Vector3(1, 1, 0.97f) : new Vector3(0.97f, 1, 1);
            AddBlock(solid, part * gap, place, MathF.Min(part.X, part.Z) * 0.09f, shade);
        }

        if (count == 1) return solid;
        // Closes the joints, through which one would see what is behind. It ends well within the boards, or its edges would flicker.
        var joints = (count - 1f) / count;
        var isThin = size.Y < size.Z / 4;
        var core = size * (isFlat ? new Vector3(0.96f, 0.5f, joints) : new Vector3(joints, isThin ? 0.5f : 0.96f, isThin ? 0.96f : 0.5f));
        AddBlock(solid, core, Vector3.UnitY * (size.Y - core.Y) / 2, 0, 0.5f);
        return solid;
    }

    /// <summary>size (width and height of the wall), rows, share: some stones that stand out of a wall's front a little.</summary>
    public static Solid Bricks(Attributes values, Tools tools)
    {
        var (size, rows, share) = (values.Pair("size", Vector2.One), values.Count("rows", 8), values.Number("share", 0.3f));
        var rough = values.Number("rough", 0.1f);
        var height = size.Y / rows;
        var columns = Math.Max((int)(size.X / (height * values.Number("long", 2))), 1);
        var width = size.X / columns;
        var solid = new Solid();
        for (var row = 0; row < rows; row++)
        {
            for (var column = 0; column < columns; column++)
            {
                if (tools.Random.NextSingle() > share) continue;
                var x = (column + 0.5f + (row % 2 == 0 ? 0 : 0.5f)) * width - size.X / 2;
                if (x + width / 2 > size.X / 2 + 0.001f) continue;
                var brick = new Vector3(width * 0.92f, height * 0.88f, 0.016f);
                AddBlock(solid, brick, new Vector3(x, (row + 0.06f) * height, 0), height * 0.12f, Shade(tools.Random, rough));
            }
        }

        return solid;
    }

    private static float Shade(Random random, float rough) => 1 + (random.NextSingle() - 0.5f) * 2 * rough;

    private static void AddBlock(Solid solid, Vector3 size, Vector3 place, float bevel, float shade, float? width = null)
    {
        var block = Loft.Block(Outline.Rectangle(width ?? size.X, size.Z, bevel), size.Y, bevel);
        solid.Append(block, Matrix4x4.CreateTranslation(place), new Vector3(shade));
    }
}
