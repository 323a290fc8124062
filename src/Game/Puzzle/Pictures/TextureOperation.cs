using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>Cuts, scales and redraws pictures.</summary>
public static class TextureOperation
{
    private const int PixelBytes = 4;

    /// <summary>Draws a material over a new, transparent picture.</summary>
    public static Texture Draw(Material material, int width, int height)
    {
        var target = RenderTexture.Borrow(width, height);
        Painter.Current.Clear(target);
        Painter.Current.Copy(material.MainTexture, target, material);
        var picture = target.Read();
        target.GiveBack();
        return picture;
    }

    /// <summary>A rectangle of a picture, counted from its lower left corner; what lies outside the source is transparent.</summary>
    public static Texture Crop(Texture source, int left, int bottom, int width, int height)
    {
        var pixels = new byte[width * height * PixelBytes];
        var (first, end) = (Math.Max(left, 0), Math.Min(left + width, source.Width));
        for (var y = Math.Max(bottom, 0); first < end && y < Math.Min(bottom + height, source.Height); y++)
        {
            var row = source.Pixels.AsSpan(((source.Height - 1 - y) * source.Width + first) * PixelBytes, (end - first) * PixelBytes);
            row.CopyTo(pixels.AsSpan(((height - 1 - (y - bottom)) * width + first - left) * PixelBytes));
        }

        return new Texture(width, height, pixels);
    }

    /// <summary>Cuts a picture to what is not transparent in it, but no smaller than the given size.</summary>
    /// <param name="scaleToScale">Keeps the picture at least half as wide as asked once it is scaled to the greatest height.</param>
    public static Texture GetPictureFromAlpha(int width, int height, Texture source, bool scaleToScale, float heightMax)
    {
        var (left, right, low, high) = VisibleBounds(source);
        var (column, columns) = Span(left, right, width);
        var (row, rows) = Span(low, high, height);
        if (heightMax > 0 && scaleToScale && columns * heightMax / rows < width / 2 + 1)
        {
            var widened = (int)(rows / heightMax * (width / 2)) + 2;
            (column, columns) = (column - (widened - columns) / 2, widened);
        }

        return Crop(source, column, row, columns, rows);
    }

    private static (int First, int Count) Span(int from, int to, int least) =>
        to - from >= least ? (from, to - from + 2) : (from + (to - from) / 2 - least / 2, least);

    private static (int Left, int Right, int Low, int High) VisibleBounds(Texture source)
    {
        var (left, right, low, high) = (int.MaxValue, 0, int.MaxValue, 0);
        var pixels = source.Pixels ?? [];
        for (var i = 0; i < pixels.Length / PixelBytes; i++)
        {
            if (pixels[i * PixelBytes + 3] == 0) continue;
            var (x, y) = (i % source.Width, source.Height - 1 - i / source.Width);
            left = Math.Min(left, x);
            right = Math.Max(right, x);
            low = Math.Min(low, y);
            high = Math.Max(high, y);
        }

        return left == int.MaxValue ? default : (left, right, low, high);
    }
}
