/*
 * Turns a sprite, or a plain area without one, into rectangles for a mesh. The caller picks one of
 * three layouts, whole, sliced or tiled, and each hands its rectangles to Add with the part of the
 * sprite they show. Add converts that part to texture coordinates and sends the piece through the
 * fill cut if there is one.
 */
using System.Numerics;

namespace Brenvale.Engine;

/// <summary>Lays the parts of a sprite out over an area.</summary>
internal readonly struct ImagePieces(UiMesh mesh, Sprite? sprite, Box2 area, Color color, FillCut? cut)
{
    private const int MostTiles = 4096;

    public void AddWhole() => Add(area, Vector2.Zero, Vector2.One);

    /// <summary>Nine pieces: corners as they are, sides stretched one way, the middle both ways.</summary>
    public void AddSlices()
    {
        Span<float> x = stackalloc float[4];
        Span<float> y = stackalloc float[4];
        Span<float> u = stackalloc float[4];
        Span<float> v = stackalloc float[4];
        var border = sprite!.Border;
        Divide(area.Min.X, area.Width, border.X, border.Z, sprite.Size.X, x, u);
        Divide(area.Min.Y, area.Height, border.Y, border.W, sprite.Size.Y, y, v);
        for (var row = 0; row < 3; row++)
        {
            for (var column = 0; column < 3; column++)
            {
                var (from, to) = (new Vector2(x[column], y[row]), new Vector2(x[column + 1], y[row + 1]));
                Add(new Box2(from, to - from), new Vector2(u[column], v[row]), new Vector2(u[column + 1], v[row + 1]));
            }
        }
    }

    /// <summary>The picture again and again, from the lower left corner on.</summary>
    public void AddTiles()
    {
        var tile = sprite!.Size;
        // A tile without size would keep the loops below from ending, and too many tiles would
        // swell the mesh; both cases stretch the picture once instead.
        if (tile.X <= 0 || tile.Y <= 0 || area.Width / tile.X * (area.Height / tile.Y) > MostTiles)
        {
            AddWhole();
            return;
        }

        for (var y = 0f; y < area.Height; y += tile.Y)
        {
            for (var x = 0f; x < area.Width; x += tile.X)
            {
                // The last tile of a row or column is cut, not squeezed: in a width of 250, the
                // third tile of 100 is 50 wide and shows half the picture.
                var size = Vector2.Min(tile, area.Size - new Vector2(x, y));
                Add(new Box2(area.Min + new Vector2(x, y), size), Vector2.Zero, size / tile);
            }
        }
    }

    private static void Divide(float start, float length, float before, float after, float whole, Span<float> places, Span<float> parts)
    {
        // Borders that do not fit shrink together: two of 30 in a length of 40 become 20 each and
        // leave no middle. The parts of the picture stay the same.
        var shrink = before + after > length ? length / (before + after) : 1;
        places[0] = start;
        places[1] = start + before * shrink;
        places[2] = start + length - after * shrink;
        places[3] = start + length;
        parts[0] = 0;
        parts[1] = before / whole;
        parts[2] = 1 - after / whole;
        parts[3] = 1;
    }

    /// <summary>Adds the part of the sprite between two points, 0 to 1 from its lower left corner.</summary>
    private void Add(Box2 place, Vector2 from, Vector2 to)
    {
        // Skips empty pieces, such as a closed-up middle, which FillCut could not divide by.
        if (place.Width <= 0 || place.Height <= 0) return;
        var uv = new Box2(from.X, 1 - to.Y, to.X - from.X, to.Y - from.Y);
        if (sprite is not null)
        {
            var texture = new Vector2(sprite.Texture.Width, sprite.Texture.Height);
            // From a share of the sprite to a share of its texture: an area 32 wide that starts at
            // 64 in a texture of 128 covers 0.5 to 0.75.
            uv = new Box2((sprite.Area.Min + uv.Min * sprite.Area.Size) / texture, uv.Size * sprite.Area.Size / texture);
        }

        if (cut is { } fill) fill.Add(mesh, place, uv, color);
        else mesh.AddQuad(place, uv, color);
    }
}
