using System.Numerics;
using Brenvale.ContentBuilder.Models.Geometry;
using Brenvale.ContentBuilder.Models.Light;

namespace Brenvale.ContentBuilder.Models.Studio;

/// <summary>
/// Takes pictures of models without a graphics card. Every pixel has some samples, which find the nearest surface by its depth;
/// what samples of a pixel have in common is shaded once, and looks for the lamp.
/// </summary>
internal sealed class Camera
{
    private const int Fineness = Raster.Fineness;

    private const byte SampleOpacity = byte.MaxValue / (Fineness * Fineness);

    // Shadows are soft, so a square of this many pixels shares one search for the lamp.
    private const int ShadowCell = 2;

    // The shadow is longer than the picture is wide, so it fades out over this part of the width.
    private const float ShadowFade = 0.22f;
    private readonly Solid scene;
    private readonly int[] triangles;
    private readonly (int First, Surface Surface)[] surfaces;
    private readonly View view;
    private readonly Vector3 lamp;
    private readonly Vector3 towardsViewer;
    private readonly LampShadow shadow;

    /// <param name="scene">With its light baked in.</param>
    /// <param name="surfaceOf">How a material, by name, takes the light.</param>
    /// <param name="around">What throws shadows, where that is more than the scene.</param>
    public Camera(Solid scene, View view, Func<string, Surface> surfaceOf, TriangleTree? around = null)
    {
        (this.scene, this.view) = (scene, ToSamples(view));
        triangles = [.. scene.Triangles.Values.SelectMany(list => list)];
        var next = 0;
        surfaces = [.. scene.Triangles.Select(part => ((next += part.Value.Count) - part.Value.Count, surfaceOf(part.Key)))];
        (lamp, towardsViewer) = (Lamp.Towards(view), view.Back);
        shadow = new LampShadow(around ?? scene.ToTree(), lamp, 2 * ShadowCell / view.PixelsPerUnit);
    }

    /// <summary>Only the opacity of a picture, which takes far less time.</summary>
    public static Photo TakeOutline(Solid scene, View view)
    {
        var raster = new Raster(scene, [.. scene.Triangles.Values.SelectMany(list => list)], ToSamples(view), margin: 1);
        var pixels = new byte[raster.Width * raster.Height * 4];
        raster.Draw(band =>
        {
            for (var line = 0; line < band.LineCount; line++)
            {
                var row = pixels.AsSpan((band.FirstRow + line / Fineness) * raster.Width * 4);
                var samples = band[line];
                for (var x = 0; x < samples.Length; x++)
                {
                    if (samples[x] != RasterBand.Nothing) row[x / Fineness * 4 + 3] += SampleOpacity;
                }
            }
        });
        return new Photo(raster.Width, raster.Height, raster.Left, raster.Top, pixels);
    }

    /// <summary>A picture just large enough.</summary>
    /// <param name="hasShadow">Draws the shadow on the table, too.</param>
    public Photo Take(int margin = 1, bool hasShadow = false)
    {
        var raster = new Raster(scene, triangles, view, margin);
        var (width, pixels) = (raster.Width, new byte[raster.Width * raster.Height * 4]);
        raster.Draw(band =>
        {
            var shadows = new LampShadow.Sample[width / ShadowCell + 1];
            for (var row = 0; row < band.RowCount; row++)
            {
                if (row % ShadowCell == 0) Array.Fill(shadows, LampShadow.Unknown);
                DrawRow(raster, band, row, shadows, pixels.AsSpan((band.FirstRow + row) * width * 4, width * 4), hasShadow);
            }
        });
        return new Photo(width, raster.Height, raster.Left, raster.Top, pixels);
    }

    private static View ToSamples(View view) => view with { PixelsPerUnit = view.PixelsPerUnit * Fineness };

    private void DrawRow(Raster raster, RasterBand band, int row, LampShadow.Sample[] shadows, Span<byte> pixels, bool hasShadow)
    {
        for (var x = 0; x < raster.Width; x++)
        {
            var shadowOpacity = hasShadow ? Math.Min((raster.Width - 1 - x) / (raster.Width * ShadowFade), 1) : 0;
            var color = Mix(raster, band, row, x, shadowOpacity, ref shadows[x / ShadowCell]) * (255f / (Fineness * Fineness));
            if (color.W == 0) continue;
            color += new Vector4(0.5f);
            pixels[x * 4] = (byte)color.X;
            pixels[x * 4 + 1] = (byte)color.Y;
            pixels[x * 4 + 2] = (byte)color.Z;
            pixels[x * 4 + 3] = (byte)color.W;
        }
    }

    private Vector4 Mix(Raster raster, RasterBand band, int row, int x, float shadowOpacity, ref LampShadow.Sample near)
    {
        var (sum, shade, shaded) = (Vector4.Zero, Vector4.Zero, -2);
        for (var i = 0; i < Fineness * Fineness; i++)
        {
            var (column, line) = (x * Fineness + i % Fineness, row * Fineness + i / Fineness);
            var triangle = band[line][column];
            if (triangle != shaded)
            {
                shaded = triangle;
                var place = band.FirstRow * Fineness + line;
                if (triangle != RasterBand.Nothing)
                    shade = new Vector4(Shade(triangle, raster.Locate(triangle, column, place), ref near), 1);
                else if (shadowOpacity == 0) shade = Vector4.Zero;
                else shade = ShadowAt(x + raster.Left, band.FirstRow + row + raster.Top, ref near) * shadowOpacity;
            }

            sum += shade;
        }

        return sum;
    }

    private Vector3 Shade(int triangle, (float U, float V) place, ref LampShadow.Sample near)
    {
        var (a, b, c) =
            (scene.Corners[triangles[triangle]], scene.Corners[triangles[triangle + 1]], scene.Corners[triangles[triangle + 2]]);
        var (u, v) = place;
        var rest = 1 - u - v;
        var facing = Vector3.Normalize(a.Normal * rest + b.Normal * u + c.Normal * v);
        var position = a.Position * rest + b.Position * u + c.Position * v;
        var flat = Vector3.Normalize(Vector3.Cross(b.Position - a.Position, c.Position - a.Position));
        var isTurnedAway = Vector3.Dot(flat, lamp) <= 0 || Vector3.Dot(facing, lamp) <= 0;
        return Lamp.Shade(
            a.Color * rest + b.Color * u + c.Color * v, facing, a.Openness * rest + b.Openness * u + c.Openness * v,
            SurfaceOf(triangle), lamp, towardsViewer, isTurnedAway ? 0 : shadow.ArrivingAt(position + flat * 0.003f, ref near));
    }

    /// <summary>How dark the table is at a pixel.</summary>
    private Vector4 ShadowAt(int x, int y, ref LampShadow.Sample near)
    {
        var seen = new Vector3((x + 0.5f) * Fineness / view.PixelsPerUnit, -(y + 0.5f) * Fineness / view.PixelsPerUnit, 0);
        var start = Vector3.Transform(seen, view.Rotation);
        var ahead = -towardsViewer;
        if (ahead.Y > -0.01f) return default;
        var place = start - ahead * (start.Y / ahead.Y);
        return new Vector4(0.12f, 0.06f, 0.02f, 0.4f) * (1 - shadow.ArrivingAt(place + Vector3.UnitY * 0.002f, ref near));
    }

    private ref readonly Surface SurfaceOf(int triangle)
    {
        var found = 0;
        while (found + 1 < surfaces.Length && surfaces[found + 1].First <= triangle) found++;
        return ref surfaces[found].Surface;
    }
}
