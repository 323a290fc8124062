using System.Numerics;
using Brenvale.ContentBuilder.Models.Geometry;
using Brenvale.ContentBuilder.Models.Studio;
using Brenvale.ContentBuilder.Pictures;

namespace Brenvale.ContentBuilder.Levels;

/// <summary>Draws ropes, cables and poles thicker in the tray, which shows a long piece so small that they would be mere hairs.</summary>
internal static class ThinPicture
{
    /// <summary>How wide strokes should be, in canvas units of the tray.</summary>
    private const float Width = 4.5f;
    private const float Hair = 3;

    /// <summary>The piece as it should be drawn.</summary>
    /// <param name="outline">A picture of it.</param>
    /// <param name="pixelsPerUnit">How fine that picture is.</param>
    public static Solid Thicken(Solid piece, Photo outline, float pixelsPerUnit)
    {
        var (stroke, scale) = (StrokeOf(outline), TrayTwins.ScaleInTray(outline) / ShotReader.Fineness);
        return stroke * scale < Hair ? Thicken(piece, (Width / scale - stroke) / 2 / pixelsPerUnit) : piece;
    }

    /// <summary>The mean width of what is drawn, in pixels: a line has an edge on either side.</summary>
    private static float StrokeOf(Photo photo)
    {
        var (filled, edges) = (0, 0);
        for (var i = 0; i < photo.Width * photo.Height; i++)
        {
            if (!IsFilled(i)) continue;
            filled++;
            var x = i % photo.Width;
            if (x == 0 || !IsFilled(i - 1)) edges++;
            if (x == photo.Width - 1 || !IsFilled(i + 1)) edges++;
            if (!IsFilled(i - photo.Width)) edges++;
            if (!IsFilled(i + photo.Width)) edges++;
        }

        // Stairs of pixels make the edge of a slanting line longer than it is.
        return edges == 0 ? 0 : filled * 2f * 1.2f / edges;

        bool IsFilled(int i) => i >= 0 && i < photo.Width * photo.Height && photo.Pixels[i * 4 + 3] > 100;
    }

    /// <summary>Moves the surface outward. Corners at the same place move together, so that no gaps open.</summary>
    private static Solid Thicken(Solid solid, float by)
    {
        var outward = solid.Corners.GroupBy(corner => corner.Position).ToDictionary(
            group => group.Key, group => Vector3.Normalize(group.Aggregate(Vector3.Zero, (sum, corner) => sum + corner.Normal)));
        var thick = new Solid();
        foreach (var corner in solid.Corners)
        {
            var way = outward[corner.Position];
            thick.Corners.Add(float.IsNaN(way.X) ? corner : corner with { Position = corner.Position + way * by });
        }

        foreach (var (material, triangles) in solid.Triangles) thick.ListOf(material).AddRange(triangles);
        return thick;
    }
}
