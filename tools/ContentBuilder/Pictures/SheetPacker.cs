/*
 * Packs rectangles from the tallest to the lowest, each on the first page that has room. A Page
 * keeps an outline, the first free row of each column, and TryPlace looks for the stretch where it
 * is lowest. Pages gives the extent really used, so it is to be read after Pack.
 */
namespace Brenvale.ContentBuilder.Pictures;

/// <summary>
/// Finds places for rectangles on as few pages as it can: each goes where the outline of what lies there already is lowest.
/// </summary>
internal sealed class SheetPacker(int mostWidth, int mostHeight)
{
    private readonly List<Page> pages = [];

    public IReadOnlyList<(int Width, int Height)> Pages => [.. pages.Select(page => (page.Width, page.Height))];

    /// <summary>The page and upper left corner of each rectangle, in the order given.</summary>
    public (int Page, int X, int Y)[] Pack(IReadOnlyList<(int Width, int Height)> sizes)
    {
        var places = new (int Page, int X, int Y)[sizes.Count];
        var area = sizes.Sum(size => (double)size.Width * size.Height);
        // Aims at a square page with 5% to spare, but no narrower than the widest rectangle. Four
        // of 100 x 100 give the root of 42000, so 204: two fit side by side. A rectangle wider
        // than mostWidth makes Clamp throw.
        var width = Math.Clamp((int)Math.Sqrt(area * 1.05), sizes.Select(size => size.Width).DefaultIfEmpty(1).Max(), mostWidth);
        foreach (var i in Enumerable.Range(0, sizes.Count).OrderByDescending(i => sizes[i].Height).ThenByDescending(i => sizes[i].Width))
        {
            places[i] = Place(sizes[i].Width, sizes[i].Height, width);
        }

        return places;
    }

    private (int Page, int X, int Y) Place(int width, int height, int pageWidth)
    {
        // This ends because an empty page takes any rectangle that is no wider than itself.
        for (var i = 0; ; i++)
        {
            if (i == pages.Count) pages.Add(new Page(pageWidth));
            if (pages[i].TryPlace(width, height, mostHeight, out var x, out var y)) return (i, x, y);
        }
    }

    private sealed class Page(int mostWidth)
    {
        private readonly int[] outline = new int[mostWidth];

        public int Width { get; private set; }

        public int Height { get; private set; }

        public bool TryPlace(int width, int height, int mostHeight, out int x, out int y)
        {
            (x, y) = (0, int.MaxValue);
            for (var left = 0; left + width <= outline.Length; left++)
            {
                var top = HighestIn(outline.AsSpan(left, width));
                // On a tie the leftmost place stays.
                if (top >= y) continue;
                (x, y) = (left, top);
            }

            // The height limit holds only below other rectangles: one too tall for any page still
            // gets the top of an empty one.
            if (y == int.MaxValue || (y + height > mostHeight && y > 0)) return false;
            // Gaps under the rectangle count as taken from now on.
            outline.AsSpan(x, width).Fill(y + height);
            (Width, Height) = (Math.Max(Width, x + width), Math.Max(Height, y + height));
            return true;
        }

        private static int HighestIn(ReadOnlySpan<int> part)
        {
            var highest = 0;
            foreach (var height in part) highest = Math.Max(highest, height);
            return highest;
        }
    }
}
