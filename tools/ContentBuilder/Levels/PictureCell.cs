using System.Numerics;
using Brenvale.ContentBuilder.Models.Studio;

namespace Brenvale.ContentBuilder.Levels;

/// <summary>The average look of a small part of a picture, each number 0 to 255. Brightness and strength do not know the hue.</summary>
internal readonly record struct PictureCell(Vector3 Color, float Brightness, float Strength, float Opacity)
{
    private const int Grid = 8;

    /// <summary>A picture in equal parts, whatever its size.</summary>
    public static PictureCell[] Divide(Photo photo)
    {
        var cells = new PictureCell[Grid * Grid];
        var weight = (float)cells.Length / (photo.Width * photo.Height);
        for (var i = 0; i < photo.Width * photo.Height; i++)
        {
            var (y, x) = Math.DivRem(i, photo.Width);
            ref var cell = ref cells[y * Grid / photo.Height * Grid + x * Grid / photo.Width];
            cell = cell.With(photo.Pixels.AsSpan(i * 4, 4), weight);
        }

        return cells;
    }

    public PictureCell Lit(float light) => this with { Color = Color * light, Brightness = Brightness * light };

    public float ShapeDifference(in PictureCell other) => MathF.Max(
        MathF.Abs(Brightness - other.Brightness),
        MathF.Max(MathF.Abs(Strength - other.Strength), MathF.Abs(Opacity - other.Opacity)));

    public float PaintDifference(in PictureCell other) => Vector3.Dot(Vector3.Abs(Color - other.Color), Vector3.One) / 3;

    private PictureCell With(ReadOnlySpan<byte> pixel, float weight)
    {
        var (most, least) = (Math.Max(pixel[0], Math.Max(pixel[1], pixel[2])), Math.Min(pixel[0], Math.Min(pixel[1], pixel[2])));
        return new PictureCell(
            Color + new Vector3(pixel[0], pixel[1], pixel[2]) * weight, Brightness + most * weight, Strength + (most - least) * weight,
            Opacity + pixel[3] * weight);
    }
}
