using Brenvale.ContentBuilder.Models.Studio;

namespace Brenvale.ContentBuilder.Levels;

/// <summary>
/// Closes the gaps in the tray picture of a piece that is made of small, distant parts. The tray fits the whole picture into its cell,
/// so at their true distances the parts would be dots.
/// </summary>
internal static class ScatteredPicture
{
    /// <summary>What remains of each gap, in pixels.</summary>
    private const int Gap = 10;

    /// <summary>The gaps stay unless the picture's longer side shrinks to less than this share.</summary>
    private const float WorthClosing = 0.65f;

    /// <param name="scale">How large the picture is, compared with one in which the gaps have their width.</param>
    public static Photo Gather(Photo photo, float scale = 1)
    {
        var (isColumnFilled, isRowFilled) = (new bool[photo.Width], new bool[photo.Height]);
        for (var i = 0; i < photo.Width * photo.Height; i++)
        {
            if (photo.Pixels[i * 4 + 3] == 0) continue;
            isColumnFilled[i % photo.Width] = isRowFilled[i / photo.Width] = true;
        }

        var (columns, rows) = (CloseGaps(isColumnFilled, Gap * scale), CloseGaps(isRowFilled, Gap * scale));
        var isWorthIt = Math.Max(columns.Count, rows.Count) < WorthClosing * Math.Max(photo.Width, photo.Height);
        return isWorthIt ? Cut(photo, columns, rows) : photo;
    }

    /// <summary>The columns or rows that remain.</summary>
    private static List<int> CloseGaps(bool[] isFilled, float most)
    {
        var (kept, gap) = (new List<int>(), 0);
        for (var i = 0; i < isFilled.Length; i++)
        {
            gap = isFilled[i] ? 0 : gap + 1;
            if (gap <= most) kept.Add(i);
        }

        return kept;
    }

    private static Photo Cut(Photo photo, List<int> columns, List<int> rows)
    {
        var pixels = new byte[columns.Count * rows.Count * 4];
        var to = 0;
        foreach (var row in rows)
        {
            foreach (var column in columns)
            {
                photo.Pixels.AsSpan((row * photo.Width + column) * 4, 4).CopyTo(pixels.AsSpan(to));
                to += 4;
            }
        }

        return photo with { Width = columns.Count, Height = rows.Count, Pixels = pixels };
    }
}
