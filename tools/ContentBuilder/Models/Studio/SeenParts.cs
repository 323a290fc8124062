using Brenvale.ContentBuilder.Models.Geometry;

namespace Brenvale.ContentBuilder.Models.Studio;

/// <summary>Finds what a picture shows of a solid: for one picture, nobody needs the light on the rest.</summary>
internal static class SeenParts
{
    /// <summary>The solid without the triangles that no sample of the picture meets.</summary>
    public static Solid Of(Solid solid, View view)
    {
        int[] triangles = [.. solid.Triangles.Values.SelectMany(list => list)];
        var isSeen = new bool[triangles.Length];
        var raster = new Raster(solid, triangles, view with { PixelsPerUnit = view.PixelsPerUnit * Raster.Fineness }, margin: 0);
        raster.Draw(band =>
        {
            for (var line = 0; line < band.LineCount; line++)
            {
                foreach (var triangle in band[line])
                {
                    if (triangle != RasterBand.Nothing) isSeen[triangle] = true;
                }
            }
        });
        return Keep(solid, isSeen);
    }

    private static Solid Keep(Solid solid, bool[] isSeen)
    {
        var seen = new Solid();
        seen.Corners.AddRange(solid.Corners);
        var next = 0;
        foreach (var (material, triangles) in solid.Triangles)
        {
            var list = seen.ListOf(material);
            for (var i = 0; i < triangles.Count; i += 3, next += 3)
            {
                if (isSeen[next]) list.AddRange([triangles[i], triangles[i + 1], triangles[i + 2]]);
            }
        }

        return seen;
    }
}
