using SkiaSharp;

namespace Brenvale.ContentBuilder.Jigsaws;

/// <summary>Finds pieces that look alike: nobody can solve a plain sky.</summary>
internal static class PieceTwins
{
    private const int Grid = 8;

    /// <summary>The mean difference of a colour channel, 0 to 255, below which two pieces look the same.</summary>
    private const float SameLook = 7;

    /// <exception cref="InvalidDataException">Two pieces look the same.</exception>
    public static void Check(SKImage picture)
    {
        var looks = Looks(picture);
        var names = looks.Keys.ToList();
        var pairs = names.SelectMany((a, index) => names.Skip(index + 1), (a, b) => (a, b));
        var twins = pairs.Where(pair => AreAlike(looks[pair.a], looks[pair.b])).Select(pair => $"{pair.a} and {pair.b}");
        if (string.Join(", ", twins) is { Length: > 0 } list)
            throw new InvalidDataException($"the pieces {list} look alike (columns and rows from the lower left); show more there");
    }

    private static bool AreAlike(byte[] a, byte[] b) => a.Zip(b, (x, y) => Math.Abs(x - y)).Average() < SameLook;

    /// <summary>A few colours of each piece by its name.</summary>
    private static Dictionary<string, byte[]> Looks(SKImage picture)
    {
        var info = new SKImageInfo(JigsawShape.Columns * Grid, JigsawShape.Rows * Grid, SKColorType.Rgb888x);
        using var small = new SKBitmap(info);
        picture.ScalePixels(small.PeekPixels(), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        return (from column in Enumerable.Range(0, JigsawShape.Columns)
                from row in Enumerable.Range(0, JigsawShape.Rows)
                select (column, row)).ToDictionary(piece => $"{piece.column}_{piece.row}", piece => LookOf(small, piece.column, piece.row));
    }

    private static byte[] LookOf(SKBitmap small, int column, int row)
    {
        var (left, top) = (column * Grid, (JigsawShape.Rows - 1 - row) * Grid);
        return [.. from y in Enumerable.Range(top, Grid)
                from x in Enumerable.Range(left, Grid)
                let color = small.GetPixel(x, y)
                from channel in new[] { color.Red, color.Green, color.Blue }
                select channel];
    }
}
