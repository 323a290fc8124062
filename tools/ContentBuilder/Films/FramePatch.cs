using System.Runtime.InteropServices;
using SkiaSharp;

namespace Brenvale.ContentBuilder.Films;

/// <summary>What changes from one frame of a film to the next: the smallest area that holds it, as a WebP picture.</summary>
internal sealed class FramePatch
{
    /// <summary>The encoder works in squares of this size. What stands still looks the same while they lie at the same places.</summary>
    private const int Cell = 16;
    private const int Quality = 80;

    /// <param name="before">Null for the first frame, which is kept whole.</param>
    /// <param name="now">The frame.</param>
    public FramePatch(SKBitmap? before, SKBitmap now)
    {
        Area = before is null ? now.Info.Rect : FindChanges(before, now);
        if (Area.IsEmpty) return;
        using var pixels = now.PeekPixels();
        using var part = pixels.ExtractSubset(Area)!;
        using var picture = part.Encode(new SKWebpEncoderOptions(SKWebpEncoderCompression.Lossy, Quality))!;
        Picture = picture.ToArray();
    }

    /// <summary>Empty when nothing changes.</summary>
    public SKRectI Area { get; }

    public byte[] Picture { get; } = [];

    private static SKRectI FindChanges(SKBitmap before, SKBitmap now)
    {
        var area = SKRectI.Empty;
        for (var y = 0; y < now.Height; y++)
        {
            var old = RowOf(before, y);
            var row = RowOf(now, y);
            var left = row.CommonPrefixLength(old);
            if (left == row.Length) continue;
            var right = row.Length;
            while (row[right - 1] == old[right - 1]) right--;
            var changed = new SKRectI(left / Cell * Cell, y / Cell * Cell, right, y + 1);
            area = area.IsEmpty ? changed : SKRectI.Union(area, changed);
        }

        return area;
    }

    private static ReadOnlySpan<int> RowOf(SKBitmap frame, int y) =>
        MemoryMarshal.Cast<byte, int>(frame.GetPixelSpan()).Slice(y * frame.Width, frame.Width);
}
