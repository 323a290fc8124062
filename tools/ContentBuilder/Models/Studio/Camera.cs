using System.Numerics;
using Brenvale.ContentBuilder.Models.Geometry;
using Brenvale.ContentBuilder.Models.Light;

namespace Brenvale.ContentBuilder.Models.Studio;

/// <summary>
/// Takes pictures of models without a graphics card. Every pixel is made of some samples: each finds the nearest surface by its
/// depth, and sends one ray to the lamp, which is a little wide.
/// </summary>
internal sealed class Camera
{
    private const int Fineness = 3;
    private const float LampWidth = 0.07f;
    private readonly Solid scene;
    private readonly List<(int First, Surface Surface)> surfaces = [];
    private readonly List<int> triangles = [];
    private readonly TriangleTree tree;
    private readonly View view;
    private readonly Vector3[] places;
    private readonly Vector3 lamp;

    // Each sample of a pixel looks for another part of the lamp: shadows end softly, and without grain.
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
        lamp = Lamp.Towards(view);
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
        Parallel.For(0, height, row => DrawRow(row + top, left, width, rows[row], pixels.AsSpan(row * width * 4, width * 4), hasShadow));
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

    private void DrawRow(int row, int left, int width, List<int> near, Span<byte> pixels, bool hasShadow)
    {
        var sampleCount = width * Fineness;
        var hits = new Hit[sampleCount];
        var sums = new Vector4[width];
        for (var line = 0; line < Fineness; line++)
        {
            Array.Fill(hits, new Hit(-1, float.MaxValue, 0, 0));
            var y = row * Fineness + line + 0.5f;
            foreach (var first in near) Cross(first, y, left * Fineness, hits);
            for (var x = 0; x < sampleCount; x++)
            {
                var ray = lampPlaces[line * Fineness + x % Fineness];
                if (hits[x].First >= 0) sums[x / Fineness] += new Vector4(Shade(hits[x], ray), 1);
                else if (hasShadow) sums[x / Fineness] += ShadowAt(left * Fineness + x + 0.5f, y, ray);
            }
        }

        for (var x = 0; x < width; x++)
        {
            var sum = sums[x] / (Fineness * Fineness) * 255;
            for (var part = 0; part < 4; part++) pixels[x * 4 + part] = (byte)MathF.Round(sum[part]);
        }
    }

    private void Cross(int first, float y, int left, Hit[] hits)
    {
        var (a, b, c) = (places[triangles[first]], places[triangles[first + 1]], places[triangles[first + 2]]);
        var area = (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);
        if (MathF.Abs(area) < 1e-9f) return;
        var from = Math.Max((int)MathF.Ceiling(MathF.Min(a.X, MathF.Min(b.X, c.X)) - left - 0.5f), 0);
        var to = Math.Min((int)MathF.Floor(MathF.Max(a.X, MathF.Max(b.X, c.X)) - left - 0.5f), hits.Length - 1);
        for (var x = from; x <= to; x++)
        {
            var at = new Vector2(x + left + 0.5f, y);
            var u = ((at.X - a.X) * (c.Y - a.Y) - (at.Y - a.Y) * (c.X - a.X)) / area;
            var v = ((b.X - a.X) * (at.Y - a.Y) - (b.Y - a.Y) * (at.X - a.X)) / area;
            if (u < 0 || v < 0 || u + v > 1) continue;
            var depth = a.Z + (b.Z - a.Z) * u + (c.Z - a.Z) * v;
            if (depth < hits[x].Depth) hits[x] = new Hit(first, depth, u, v);
        }
    }

    private Vector3 Shade(in Hit hit, Vector3 ray)
    {
        var (a, b, c) = (scene.Corners[triangles[hit.First]], scene.Corners[triangles[hit.First + 1]], scene.Corners[triangles[hit.First + 2]]);
        var (u, v) = (hit.U, hit.V);
        var rest = 1 - u - v;
        var facing = Vector3.Normalize(a.Normal * rest + b.Normal * u + c.Normal * v);
        var place = a.Position * rest + b.Position * u + c.Position * v;
        var flat = Vector3.Normalize(Vector3.Cross(b.Position - a.Position, c.Position - a.Position));
        var arriving = Vector3.Dot(flat, lamp) <= 0 || Vector3.Dot(facing, lamp) <= 0 ? 0 : Arriving(place + flat * 0.003f, ray);
        return Lamp.Shade(
            a.Color * rest + b.Color * u + c.Color * v, facing, a.Openness * rest + b.Openness * u + c.Openness * v,
            SurfaceOf(hit.First), lamp, view.Back, arriving);
    }

    private float Arriving(Vector3 place, Vector3 ray) => tree.IsBlocked(place, ray, 8) ? 0 : 1;

    private static Vector3[] PlacesOn(Vector3 lamp)
    {
        var side = Vector3.Normalize(Vector3.Cross(lamp, Vector3.UnitY));
        var places = new Vector3[Fineness * Fineness];
        for (var i = 0; i < places.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.399963f);
            var width = LampWidth * MathF.Sqrt((i + 0.5f) / places.Length);
            places[i] = Vector3.Normalize(lamp + side * cos * width + Vector3.Cross(side, lamp) * sin * width);
        }

        return places;
    }

    /// <summary>How dark the table is at a point of the picture.</summary>
    private Vector4 ShadowAt(float x, float y, Vector3 ray)
    {
        var seen = new Vector3(x / view.PixelsPerUnit, -y / view.PixelsPerUnit, 0);
        var start = Vector3.Transform(seen, view.Rotation);
        var ahead = -view.Back;
        if (ahead.Y > -0.01f) return default;
        var place = start - ahead * (start.Y / ahead.Y);
        return tree.IsBlocked(place + Vector3.UnitY * 0.002f, ray, 8) ? new Vector4(0.12f, 0.06f, 0.02f, 0.4f) : default;
    }

    private Surface SurfaceOf(int triangle)
    {
        var found = surfaces[0].Surface;
        foreach (var (first, surface) in surfaces)
        {
            if (first > triangle) break;
            found = surface;
        }

        return found;
    }

    private readonly record struct Hit(int First, float Depth, float U, float V);
}
