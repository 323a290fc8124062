using System.Numerics;
using Brenvale.ContentBuilder.Models.Geometry;
using Brenvale.ContentBuilder.Models.Recipes;

namespace Brenvale.ContentBuilder.Models.Shapes;

/// <summary>How a slope is covered: rows of tiles, each lying on the one below it.</summary>
internal readonly record struct Cover(int Rows, float Width, float Thick, float Rough)
{
    public static Cover Read(Attributes values)
    {
        var rows = values.Count("rows", 6);
        return new Cover(rows, values.Number("tile", 0), values.Number("thick", 0.03f), values.Number("rough", 0.08f));
    }

    /// <summary>Covers a slope that lies flat: its lower edge along x at the origin, rising towards z.</summary>
    /// <param name="widths">At the lower and at the upper edge.</param>
    public Solid Lay(Vector2 widths, float length, Random random)
    {
        var solid = new Solid();
        AddBoard(solid, widths / 2, length);
        var deep = length / Rows;
        var wide = Width > 0 ? Width : deep * 0.9f;
        for (var row = 0; row < Rows; row++)
        {
            var width = widths.X + (widths.Y - widths.X) * (row + 0.35f) / Rows;
            var count = Math.Max((int)MathF.Round(width / wide), 1);
            for (var i = 0; i < count; i++)
            {
                var shade = 1 + (random.NextSingle() - 0.5f) * 2 * Rough;
                AddTile(solid, (i / (float)count - 0.5f) * width, width / count, row * deep, deep, shade);
            }
        }

        return solid;
    }

    /// <summary>What the tiles lie on; from above it shows as the dark joints between them.</summary>
    private void AddBoard(Solid solid, Vector2 half, float length)
    {
        var under = -Thick * 0.6f;
        var (left, right) = (new Vector3(-half.X, under, 0), new Vector3(half.X, under, 0));
        var (upperLeft, upperRight) = (new Vector3(-half.Y, under, length), new Vector3(half.Y, under, length));
        solid.AddFace(-Vector3.UnitY, 0.8f, left, right, upperRight, upperLeft);
        solid.AddFace(Vector3.UnitY, 0.45f, left with { Y = 0 }, right with { Y = 0 }, upperRight with { Y = 0 }, upperLeft with { Y = 0 });
        solid.AddFace(-Vector3.UnitZ, 0.85f, left, right, right with { Y = 0 }, left with { Y = 0 });
        var over = Thick * 0.3f;
        solid.AddFace(-Vector3.UnitX, 0.85f, left, upperLeft, upperLeft with { Y = over }, left with { Y = over });
        solid.AddFace(Vector3.UnitX, 0.85f, right, upperRight, upperRight with { Y = over }, right with { Y = over });
    }

    // Thick in front, where the next row's water would drip, and thin where the next tile lies on it.
    private void AddTile(Solid solid, float left, float width, float from, float deep, float shade)
    {
        var (a, b, to) = (left + width * 0.03f, left + width * 0.97f, from + deep * 1.05f);
        var (front, back) = (Thick, Thick * 0.35f);
        solid.AddFace(Vector3.UnitY, shade, new(a, front, from), new(b, front, from), new(b, back, to), new(a, back, to));
        solid.AddFace(-Vector3.UnitZ, shade, new(a, 0, from), new(b, 0, from), new(b, front, from), new(a, front, from));
        solid.AddFace(-Vector3.UnitX, shade, new(a, 0, from), new(a, front, from), new(a, back, to), new(a, 0, to));
        solid.AddFace(Vector3.UnitX, shade, new(b, 0, from), new(b, front, from), new(b, back, to), new(b, 0, to));
    }
}
