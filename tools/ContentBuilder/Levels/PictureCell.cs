using System.Numerics;
using Brenvale.ContentBuilder.Models.Studio;

namespace Brenvale.ContentBuilder.Levels;

/// <summary>The average look of a small part of a picture, each number 0 to 255. Brightness and strength do not know the hue.</summary>
internal readonly record struct PictureCell(Vector3 Color, float Brightness, float Strength, float Opacity)
{
    private const int Grid = 8;
    private const int Width = 3;

    /// <summary>
    /// A picture in parts of equal size that overlap, whatever its own size. Each is so wide that fine edges which lie a little apart in
    /// two pictures hardly count.
    /// </summary>
    public static PictureCell[] Divide(Photo photo)
    {
        var cells = DivideFinely(photo);
        var places = Enumerable.Range(0, Grid - Width + 1).ToList();
        return [.. places.SelectMany(y => places.Select(x => Mean(cells, x, y)))];
    }

    public static PictureCell operator +(in PictureCell a, in PictureCell b) =>
        new(a.Color + b.Color, a.Brightness + b.Brightness, a.Strength + b.Strength, a.Opacity + b.Opacity);

    public static PictureCell operator *(in PictureCell cell, float share) =>
        new(cell.Color * share, cell.Brightness * share, cell.Strength * share, cell.Opacity * share);

    public PictureCell Lit(float light) => this with { Color = Color * light, Brightness = Brightness * light };

    public float ShapeDifference(in PictureCell other) => MathF.Max(
        MathF.Abs(Brightness - other.Brightness),
        MathF.Max(MathF.Abs(Strength - other.Strength), MathF.Abs(Opacity - other.Opacity)));

    public float PaintDifference(in PictureCell other) => Vector3.Dot(Vector3.Abs(Color - other.Color), Vector3.One) / 3;

    private static PictureCell Mean(PictureCell[] cells, int x, int y)
    {
        var own = Enumerable.Range(0, Width * Width).Select(i => cells[(y + i / Width) * Grid + x + i % Width]);
        return own.Aggregate(default(PictureCell), (sum, cell) => sum + cell) * (1f / (Width * Width));
    }

    private static PictureCell[] DivideFinely(Photo photo)
    {
        var cells = new PictureCell[Grid * Grid];
        var weight = (float)cells.Length / (photo.Width * photo.Height);
        for (var i = 0; i < photo.Width * photo.Height; i++)
        {
            var (y, x) = Math.DivRem(i, photo.Width);
            ref var cell = ref cells[y * Grid / photo.Height * Grid + x * Grid / photo.Width];
            cell += Of(photo.Pixels.AsSpan(i * 4, 4)) * weight;
        }

        return cells;
    }

    private static PictureCell Of(ReadOnlySpan<byte> pixel)
    {
        var (most, least) = (Math.Max(pixel[0], Math.Max(pixel[1], pixel[2])), Math.Min(pixel[0], Math.Min(pixel[1], pixel[2])));
        return new PictureCell(new Vector3(pixel[0], pixel[1], pixel[2]), most, most - least, pixel[3]);
    }
}
