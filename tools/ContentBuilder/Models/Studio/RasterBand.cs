using System.Numerics;
using System.Runtime.Intrinsics;

namespace Brenvale.ContentBuilder.Models.Studio;

/// <summary>Some rows of pixels of a <see cref="Raster"/>: the nearest triangle at each of their samples.</summary>
internal sealed class RasterBand(int width, int lines)
{
    public const int Nothing = -1;

    // Samples are drawn eight at a time, also at the end of a line.
    private readonly int stride = width + Vector256<float>.Count;
    private readonly float[] depths = new float[(width + Vector256<float>.Count) * lines];
    private readonly int[] triangles = new int[(width + Vector256<float>.Count) * lines];

    public int Width => width;

    /// <summary>The number of its first row of pixels in the picture.</summary>
    public int FirstRow { get; private set; }

    public int RowCount { get; private set; }

    public int LineCount => RowCount * Raster.Fineness;

    /// <summary>The nearest triangles along a line of samples, each by the place of its first corner; or <see cref="Nothing"/>.</summary>
    public ReadOnlySpan<int> this[int line] => triangles.AsSpan(line * stride, width);

    public void Clear(int firstRow, int rowCount)
    {
        (FirstRow, RowCount) = (firstRow, rowCount);
        Array.Fill(depths, float.MaxValue);
        Array.Fill(triangles, Nothing);
    }

    /// <param name="triangle">What is drawn.</param>
    /// <param name="line">The line of samples, from the band's first on.</param>
    /// <param name="span">The first and last sample on the line that it may cover.</param>
    /// <param name="left">Where the line begins.</param>
    /// <param name="down">How far the line lies below the triangle's first corner.</param>
    public void Draw(in Triangle triangle, int line, (int First, int Last) span, int left, float down)
    {
        for (var x = span.First; x <= span.Last; x += Vector256<float>.Count)
        {
            var place = (nuint)(line * stride + x);
            var across = Vector256.ConvertToSingle(Vector256.Create(x + left) + Vector256<int>.Indices) + Vector256.Create(0.5f)
                - Vector256.Create(triangle.First.X);
            var u = (across * triangle.ToThird.Y - Vector256.Create(down * triangle.ToThird.X)) * triangle.PerArea;
            var v = (Vector256.Create(triangle.ToSecond.X * down) - across * triangle.ToSecond.Y) * triangle.PerArea;
            var depth = Vector256.Create(triangle.First.Z) + u * triangle.ToSecond.Z + v * triangle.ToThird.Z;
            var before = Vector256.LoadUnsafe(ref depths[0], place);
            var isNearest = Vector256.LessThan(depth, before)
                & Vector256.GreaterThanOrEqual(Vector256.MinNative(u, v), Vector256<float>.Zero)
                & Vector256.LessThanOrEqual(u + v, Vector256<float>.One);
            if (isNearest == Vector256<float>.Zero) continue;
            Vector256.ConditionalSelect(isNearest, depth, before).StoreUnsafe(ref depths[0], place);
            var numbers = Vector256.LoadUnsafe(ref triangles[0], place);
            Vector256.ConditionalSelect(isNearest.AsInt32(), Vector256.Create(triangle.Number), numbers)
                .StoreUnsafe(ref triangles[0], place);
        }
    }

    /// <summary>A triangle as the picture sees it: x to the right, y down, z away from the viewer.</summary>
    public readonly record struct Triangle(int Number, Vector3 First, Vector3 ToSecond, Vector3 ToThird, float PerArea);
}
