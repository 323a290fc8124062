using System.Numerics;
using System.Runtime.CompilerServices;
using Brenvale.ContentBuilder.Models.Geometry;

namespace Brenvale.ContentBuilder.Models.Studio;

/// <summary>Finds the triangle nearest to the viewer at every sample of a picture. Each pixel has some samples.</summary>
internal sealed class Raster
{
    /// <summary>The samples along each side of a pixel.</summary>
    public const int Fineness = 2;

    private const int BandHeight = 16;

    /// <summary>From this many samples on, it is worth finding out where a line enters and leaves a triangle.</summary>
    private const int Wide = 24;
    private readonly int[] triangles;
    private readonly Vector3[] places;

    /// <param name="scene">What is seen.</param>
    /// <param name="triangles">Three numbers of its corners a triangle.</param>
    /// <param name="view">As fine as the samples are.</param>
    /// <param name="margin">The empty pixels around what is seen.</param>
    public Raster(Solid scene, int[] triangles, View view, int margin)
    {
        this.triangles = triangles;
        places = [.. scene.Corners.Select(corner => view.Project(corner.Position))];
        var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var place in places) (min, max) = (Vector3.Min(min, place), Vector3.Max(max, place));
        (Left, Top) = ((int)MathF.Floor(min.X / Fineness) - margin, (int)MathF.Floor(min.Y / Fineness) - margin);
        (Width, Height) = ((int)MathF.Ceiling(max.X / Fineness) + margin - Left, (int)MathF.Ceiling(max.Y / Fineness) + margin - Top);
    }

    /// <summary>Where the picture's left edge lies, in pixels from the world's origin.</summary>
    public int Left { get; }

    public int Top { get; }

    public int Width { get; }

    public int Height { get; }

    /// <summary>Hands out some rows of pixels after the other; several threads do that at once.</summary>
    public void Draw(Action<RasterBand> draw)
    {
        var bands = Sort();
        Parallel.For(0, bands.Length, () => new RasterBand(Width * Fineness, BandHeight * Fineness), (number, _, band) =>
        {
            band.Clear(number * BandHeight, Math.Min(BandHeight, Height - number * BandHeight));
            foreach (var triangle in bands[number]) Fill(band, triangle);
            draw(band);
            return band;
        }, _ => { });
    }

    /// <summary>Where on a triangle a sample lies: the parts of the ways from its first corner to the second, and to the third.</summary>
    public (float U, float V) Locate(int triangle, int x, int line)
    {
        var (a, toB, toC) = Read(triangle);
        var perArea = 1 / (toB.X * toC.Y - toB.Y * toC.X);
        var (across, down) = (x + Left * Fineness + 0.5f - a.X, line + Top * Fineness + 0.5f - a.Y);
        return ((across * toC.Y - down * toC.X) * perArea, (toB.X * down - toB.Y * across) * perArea);
    }

    /// <summary>The triangles that may be seen in each band.</summary>
    private List<int>[] Sort()
    {
        var bands = new List<int>[(Height + BandHeight - 1) / BandHeight];
        for (var band = 0; band < bands.Length; band++) bands[band] = [];
        for (var first = 0; first < triangles.Length; first += 3)
        {
            var (a, b, c) = (places[triangles[first]].Y, places[triangles[first + 1]].Y, places[triangles[first + 2]].Y);
            var (from, to) = (BandAt(MathF.Min(a, MathF.Min(b, c))), BandAt(MathF.Max(a, MathF.Max(b, c))));
            for (var band = from; band <= to; band++) bands[band].Add(first);
        }

        return bands;

        int BandAt(float y) => Math.Clamp(((int)MathF.Floor(y / Fineness) - Top) / BandHeight, 0, bands.Length - 1);
    }

    private (Vector3 First, Vector3 ToSecond, Vector3 ToThird) Read(int triangle)
    {
        var first = places[triangles[triangle]];
        return (first, places[triangles[triangle + 1]] - first, places[triangles[triangle + 2]] - first);
    }

    private void Fill(RasterBand band, int triangle)
    {
        var (a, toB, toC) = Read(triangle);
        var area = toB.X * toC.Y - toB.Y * toC.X;
        if (MathF.Abs(area) < 1e-9f) return;

        var (left, top) = (Left * Fineness, (Top + band.FirstRow) * Fineness);
        var min = a + Vector3.Min(Vector3.Zero, Vector3.Min(toB, toC)) - new Vector3(left + 0.6f, top + 0.6f, 0);
        var max = a + Vector3.Max(Vector3.Zero, Vector3.Max(toB, toC)) - new Vector3(left + 0.4f, top + 0.4f, 0);
        var (from, to) = (Math.Max((int)min.X, 0), Math.Min((int)max.X, band.Width - 1));
        var (firstLine, lastLine) = (Math.Max((int)min.Y, 0), Math.Min((int)max.Y, band.LineCount - 1));
        var surface = new RasterBand.Triangle(triangle, a, toB, toC, 1 / area);
        for (var line = firstLine; line <= lastLine; line++)
        {
            var down = line + top + 0.5f - a.Y;
            var (start, end) = (from, to);
            if (to - from >= Wide)
            {
                var (least, most) = SpanAt(toB, toC, down);
                (start, end) = (Math.Max((int)(least + a.X - left - 0.6f), from), Math.Min((int)(most + a.X - left - 0.4f), to));
            }

            band.Draw(surface, line, (start, end), left, down);
        }
    }

    /// <summary>From where to where a triangle reaches on a line, all as seen from its first corner.</summary>
    private static (float Least, float Most) SpanAt(Vector3 toB, Vector3 toC, float down) =>
        Widen(Widen(Widen((float.MaxValue, float.MinValue), Vector3.Zero, toB, down), toB, toC, down), toC, Vector3.Zero, down);

    /// <summary>Extends a span to where an edge crosses a line, if it does.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static (float Least, float Most) Widen((float Least, float Most) span, Vector3 p, Vector3 q, float y)
    {
        if (p.Y < y == q.Y < y) return span;
        var x = p.X + (q.X - p.X) * (y - p.Y) / (q.Y - p.Y);
        return (float.MinNative(span.Least, x), float.MaxNative(span.Most, x));
    }
}
