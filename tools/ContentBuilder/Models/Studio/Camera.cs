using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Brenvale.ContentBuilder.Models.Geometry;
using Brenvale.ContentBuilder.Models.Light;

namespace Brenvale.ContentBuilder.Models.Studio;

/// <summary>
/// Takes pictures of models without a graphics card. Every pixel has some samples, which find the nearest surface by its depth;
/// what samples of a pixel have in common is shaded once, and looks for the lamp, which is a little wide.
/// </summary>
internal sealed class Camera
{
    private const int Fineness = 2;

    private const int BandHeight = 32;

    // Shadows are soft, so a square of this many pixels shares one search for the lamp.
    private const int ShadowCell = 2;
    private const int LampRays = 20;
    private const int LampEdges = 4;
    private const float LampWidth = 0.07f;

    // The shadow is longer than the picture is wide, so it fades out over this part of the width.
    private const float ShadowFade = 0.22f;
    private readonly Solid scene;
    private readonly List<(int First, Surface Surface)> surfaces = [];
    private readonly List<int> triangles = [];
    private readonly TriangleTree tree;
    private readonly View view;
    private readonly Vector3[] places;
    private readonly Vector3 lamp;
    private readonly Vector3 towardsViewer;
    private readonly Vector3[] lampPlaces;

    /// <param name="scene">With its light baked in.</param>
    /// <param name="surfaceOf">How a material, by name, takes the light.</param>
    public Camera(Solid scene, View view, Func<string, Surface> surfaceOf)
    {
        (this.scene, this.view) = (scene, view with { PixelsPerUnit = view.PixelsPerUnit * Fineness });
        foreach (var (material, list) in scene.Triangles)
        {
            surfaces.Add((triangles.Count, surfaceOf(material)));
            triangles.AddRange(list);
        }

        places = [.. scene.Corners.Select(corner => this.view.Project(corner.Position))];
        tree = new TriangleTree([.. triangles.Select(corner => scene.Corners[corner].Position)]);
        (lamp, towardsViewer) = (Lamp.Towards(view), view.Back);
        lampPlaces = PlacesOn(lamp);
    }

    /// <summary>A picture just large enough.</summary>
    /// <param name="hasShadow">Draws the shadow on the table, too.</param>
    public Photo Take(int margin = 1, bool hasShadow = false)
    {
        var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var place in places) (min, max) = (Vector3.Min(min, place), Vector3.Max(max, place));
        var (left, top) = ((int)MathF.Floor(min.X / Fineness) - margin, (int)MathF.Floor(min.Y / Fineness) - margin);
        var (width, height) = ((int)MathF.Ceiling(max.X / Fineness) + margin - left, (int)MathF.Ceiling(max.Y / Fineness) + margin - top);
        var pixels = new byte[width * height * 4];
        var rows = Sort(top, height);
        Parallel.For(0, (height + BandHeight - 1) / BandHeight, band =>
        {
            var (hits, shadows) = (new Hit[width * Fineness * Fineness], new ShadowSample[width / ShadowCell + 1]);
            for (var row = band * BandHeight; row < Math.Min((band + 1) * BandHeight, height); row++)
            {
                if (row % ShadowCell == 0) Array.Fill(shadows, new ShadowSample(new Vector3(float.MaxValue), 0));
                FindHits(row + top, left, rows[row], hits);
                DrawRow(row + top, left, hits, shadows, pixels.AsSpan(row * width * 4, width * 4), hasShadow);
            }
        });
        return new Photo(width, height, left, top, pixels);
    }

    /// <summary>The triangles that may be seen in each row of pixels.</summary>
    private List<int>[] Sort(int top, int height)
    {
        var rows = new List<int>[height];
        for (var row = 0; row < height; row++) rows[row] = [];
        for (var first = 0; first < triangles.Count; first += 3)
        {
            var (a, b, c) = (places[triangles[first]].Y, places[triangles[first + 1]].Y, places[triangles[first + 2]].Y);
            var from = Math.Max((int)MathF.Floor(MathF.Min(a, MathF.Min(b, c)) / Fineness) - top, 0);
            var to = Math.Min((int)MathF.Floor(MathF.Max(a, MathF.Max(b, c)) / Fineness) - top, height - 1);
            for (var row = from; row <= to; row++) rows[row].Add(first);
        }

        return rows;
    }

    private void FindHits(int row, int left, List<int> near, Hit[] hits)
    {
        var lineLength = hits.Length / Fineness;
        Array.Fill(hits, new Hit(-1, float.MaxValue, 0, 0));
        for (var line = 0; line < Fineness; line++)
        {
            var samples = hits.AsSpan(line * lineLength, lineLength);
            foreach (var first in near) Cross(first, row * Fineness + line + 0.5f, left * Fineness, samples);
        }
    }

    private void DrawRow(int row, int left, Hit[] hits, ShadowSample[] shadows, Span<byte> pixels, bool hasShadow)
    {
        var (width, lineLength) = (pixels.Length / 4, hits.Length / Fineness);
        Span<Hit> own = stackalloc Hit[Fineness * Fineness];
        for (var x = 0; x < width; x++)
        {
            var first = x * Fineness;
            own[0] = hits[first];
            own[1] = hits[first + 1];
            own[2] = hits[lineLength + first];
            own[3] = hits[lineLength + first + 1];
            var shadowOpacity = hasShadow ? Math.Min((width - 1 - x) / (width * ShadowFade), 1) : 0;
            var color = Mix(own, x + left, row, shadowOpacity, ref shadows[x / ShadowCell]) * (255f / own.Length);
            if (color.W == 0) continue;
            color += new Vector4(0.5f);
            pixels[x * 4] = (byte)color.X;
            pixels[x * 4 + 1] = (byte)color.Y;
            pixels[x * 4 + 2] = (byte)color.Z;
            pixels[x * 4 + 3] = (byte)color.W;
        }
    }

    private Vector4 Mix(ReadOnlySpan<Hit> samples, int x, int y, float shadowOpacity, ref ShadowSample shadow)
    {
        var (sum, shade, shaded) = (Vector4.Zero, Vector4.Zero, -2);
        foreach (ref readonly var sample in samples)
        {
            if (sample.First != shaded)
            {
                shaded = sample.First;
                if (shaded >= 0) shade = new Vector4(Shade(sample, ref shadow), 1);
                else if (shadowOpacity == 0) shade = Vector4.Zero;
                else shade = ShadowAt((x + 0.5f) * Fineness, (y + 0.5f) * Fineness, ref shadow) * shadowOpacity;
            }

            sum += shade;
        }

        return sum;
    }

    private void Cross(int first, float y, int left, Span<Hit> hits)
    {
        var (a, b, c) = (places[triangles[first]], places[triangles[first + 1]], places[triangles[first + 2]]);
        var (least, most) = Widen(Widen(Widen((float.MaxValue, float.MinValue), a, b, y), b, c, y), c, a, y);
        if (least > most) return;
        var area = (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);
        if (MathF.Abs(area) < 1e-9f) return;
        var perArea = 1 / area;
        var (from, to) = (Math.Max((int)(least - left - 0.5f), 0), Math.Min((int)(most - left + 0.5f), hits.Length - 1));
        var (toB, toC, down) = (b - a, c - a, y - a.Y);
        for (var x = from; x <= to; x++)
        {
            var across = x + left + 0.5f - a.X;
            var u = (across * toC.Y - down * toC.X) * perArea;
            var v = (toB.X * down - toB.Y * across) * perArea;
            var depth = a.Z + toB.Z * u + toC.Z * v;
            if (depth < hits[x].Depth && u >= 0 && v >= 0 && u + v <= 1) hits[x] = new Hit(first, depth, u, v);
        }
    }

    /// <summary>Extends a span to where an edge crosses the scan line, if it does.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static (float Least, float Most) Widen((float Least, float Most) span, Vector3 p, Vector3 q, float y)
    {
        if (p.Y < y == q.Y < y) return span;
        var x = p.X + (q.X - p.X) * (y - p.Y) / (q.Y - p.Y);
        return (float.MinNative(span.Least, x), float.MaxNative(span.Most, x));
    }

    private Vector3 Shade(in Hit hit, ref ShadowSample shadow)
    {
        var (a, b, c) =
            (scene.Corners[triangles[hit.First]], scene.Corners[triangles[hit.First + 1]], scene.Corners[triangles[hit.First + 2]]);
        var (u, v) = (hit.U, hit.V);
        var rest = 1 - u - v;
        var facing = Vector3.Normalize(a.Normal * rest + b.Normal * u + c.Normal * v);
        var place = a.Position * rest + b.Position * u + c.Position * v;
        var flat = Vector3.Normalize(Vector3.Cross(b.Position - a.Position, c.Position - a.Position));
        var arriving = Vector3.Dot(flat, lamp) <= 0 || Vector3.Dot(facing, lamp) <= 0 ? 0 : Arriving(place + flat * 0.003f, ref shadow);
        return Lamp.Shade(
            a.Color * rest + b.Color * u + c.Color * v, facing, a.Openness * rest + b.Openness * u + c.Openness * v,
            SurfaceOf(hit.First), lamp, towardsViewer, arriving);
    }

    /// <summary>How much of the lamp is seen from a place, 0 to 1. Most places see all of it or nothing, which its edges tell.</summary>
    private float Arriving(Vector3 place, ref ShadowSample last)
    {
        // One ray confirms full light or full shade, which keeps the sharp edges of near shadows smooth.
        var isNear = Vector3.Distance(place, last.Place) * view.PixelsPerUnit < 2 * ShadowCell * Fineness;
        if (isNear && (last.Arriving is > 0 and < 1 || tree.IsBlocked(place, lamp, 8) == (last.Arriving == 0))) return last.Arriving;
        var seen = Count(place, 0, LampEdges);
        var isEdge = seen is > 0 and < LampEdges;
        last = new ShadowSample(place, isEdge ? (seen + Count(place, LampEdges, LampRays)) / LampRays : seen / LampEdges);
        return last.Arriving;
    }

    private float Count(Vector3 place, int from, int to)
    {
        var seen = 0;
        for (var i = from; i < to; i++) seen += tree.IsBlocked(place, lampPlaces[i], 8) ? 0 : 1;
        return seen;
    }

    /// <summary>Rays to points all over the lamp, those at its edge first.</summary>
    private static Vector3[] PlacesOn(Vector3 lamp)
    {
        var side = Vector3.Normalize(Vector3.Cross(lamp, Vector3.UnitY));
        var places = new Vector3[LampRays];
        for (var i = 0; i < places.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i < LampEdges ? i * MathF.Tau / LampEdges : i * 2.399963f);
            var width = LampWidth * MathF.Sqrt(1 - (float)i / places.Length);
            places[i] = Vector3.Normalize(lamp + side * cos * width + Vector3.Cross(side, lamp) * sin * width);
        }

        return places;
    }

    /// <summary>How dark the table is at a point of the picture.</summary>
    private Vector4 ShadowAt(float x, float y, ref ShadowSample shadow)
    {
        var seen = new Vector3(x / view.PixelsPerUnit, -y / view.PixelsPerUnit, 0);
        var start = Vector3.Transform(seen, view.Rotation);
        var ahead = -towardsViewer;
        if (ahead.Y > -0.01f) return default;
        var place = start - ahead * (start.Y / ahead.Y);
        return new Vector4(0.12f, 0.06f, 0.02f, 0.4f) * (1 - Arriving(place + Vector3.UnitY * 0.002f, ref shadow));
    }

    private ref Surface SurfaceOf(int triangle)
    {
        var all = CollectionsMarshal.AsSpan(surfaces);
        var found = 0;
        while (found + 1 < all.Length && all[found + 1].First <= triangle) found++;
        return ref all[found].Surface;
    }

    private readonly record struct ShadowSample(Vector3 Place, float Arriving);

    private readonly record struct Hit(int First, float Depth, float U, float V);
}
