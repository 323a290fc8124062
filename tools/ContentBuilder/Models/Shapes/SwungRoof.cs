/*
 * Builds a four-sided roof as one solid. Build makes each side as if it were the front, with width
 * and depth swapped for the two ends, and turns it into place by quarter turns. A side is a row of
 * strips with eaves below and a hip along each slanting edge. The strips, eaves and hips take
 * their places from Point, so the curve is set there alone and the parts keep meeting when it
 * changes.
 */
using System.Numerics;
using Brenvale.ContentBuilder.Models.Geometry;

namespace Brenvale.ContentBuilder.Models.Shapes;

/// <summary>A temple's roof: hollow slopes with ribs of tiles, and eaves that swing up towards the corners.</summary>
internal sealed class SwungRoof(Vector3 size, Vector2 top, float lift, int ribs, float thick)
{
    /// <summary>
    /// Strips and hips share this division, so the hips bend at the same heights as the slope under
    /// them.
    /// </summary>
    private const int Steps = 5;

    public Solid Build()
    {
        var solid = new Solid();
        for (var side = 0; side < 4; side++)
        {
            var slope = Slope(side % 2 == 1);
            solid.Append(slope, Matrix4x4.CreateRotationY(MathF.PI / 2 * side), Vector3.One);
        }

        AddLid(solid);
        return solid;
    }

    /// <summary>Closes the top, so that nobody looks through the roof before the next storey stands on it.</summary>
    private void AddLid(Solid solid)
    {
        // Matches Point at up = 1, where the swing is gone and the slopes end at half of top.
        var (x, y, z) = (top.X / 2, size.Y, top.Y / 2);
        solid.AddFace(Vector3.UnitY, 0.75f, new(-x, y, -z), new(x, y, -z), new(x, y, z), new(-x, y, z));
    }

    private Solid Slope(bool isEnd)
    {
        var solid = new Solid();
        for (var rib = 0; rib < ribs * 2; rib++)
        {
            // With 3 ribs there are six strips, the first from -1 to -2/3. Even ones are raised,
            // odd ones are grooves.
            var (left, right) = (rib / (float)ribs - 1, (rib + 1) / (float)ribs - 1);
            var isRaised = rib % 2 == 0;
            AddStrip(solid, isEnd, left, right, isRaised);
            AddEave(solid, isEnd, left, right, isRaised);
        }

        foreach (var corner in new[] { -1f, 1f }) AddHip(solid, isEnd, corner);
        return solid;
    }

    /// <summary>One rib of tiles, or the groove between two, from the eave to the top.</summary>
    private void AddStrip(Solid solid, bool isEnd, float left, float right, bool isRaised)
    {
        var raise = Vector3.UnitY * (isRaised ? thick * 0.35f : 0);
        AddBand(solid, isEnd, left, right, raise, raise, isRaised ? 1.04f : 0.88f);
        // A groove draws no sides, as the raised strips close the steps.
        if (!isRaised) return;
        // Left and right are the same here, so the band is an upright wall. The order of the two
        // raises turns its normal outwards.
        AddBand(solid, isEnd, left, left, Vector3.Zero, raise, 0.9f);
        AddBand(solid, isEnd, right, right, raise, Vector3.Zero, 0.9f);
    }

    private void AddBand(Solid solid, bool isEnd, float left, float right, Vector3 leftRaise, Vector3 rightRaise, float shade)
    {
        var first = solid.Corners.Count;
        for (var step = 0; step <= Steps; step++)
        {
            var up = step / (float)Steps;
            var (a, b) = (Point(isEnd, left, up) + leftRaise, Point(isEnd, right, up) + rightRaise);
            // Taken a little below and above the step, so the normal follows the curve.
            var slope = Point(isEnd, (left + right) / 2, up + 0.05f) - Point(isEnd, (left + right) / 2, up - 0.05f);
            var normal = Vector3.Cross(slope, b - a);
            solid.Add(a, normal, shade);
            solid.Add(b, normal, shade);
        }

        // Each step added two corners, so a quad joins one pair to the next.
        for (var at = first; at < first + Steps * 2; at += 2) solid.Join(at, at + 1, at + 3, at + 2);
    }

    private void AddEave(Solid solid, bool isEnd, float left, float right, bool isRaised)
    {
        var (a, b) = (Point(isEnd, left, 0), Point(isEnd, right, 0));
        var down = Vector3.UnitY * thick;
        var raise = Vector3.UnitY * (isRaised ? thick * 0.35f : 0);
        solid.AddFace(-Vector3.UnitZ, isRaised ? 1 : 0.85f, a - down, b - down, b + raise, a + raise);
        // Seen from below, the roof is one board towards the wall.
        var inward = new Vector3(0.55f, 1, 0.55f);
        solid.AddFace(-Vector3.UnitY, 0.75f, a - down, b - down, b * inward - down * 0.2f, a * inward - down * 0.2f);
    }

    private void AddHip(Solid solid, bool isEnd, float corner)
    {
        for (var step = 0; step < Steps; step++)
        {
            var (from, to) = (Point(isEnd, corner, step / (float)Steps), Point(isEnd, corner, (step + 1) / (float)Steps));
            // Pieces are 5% longer than their stretch, to overlap at the bends.
            solid.Append(Loft.Block(Outline.Circle(thick * 0.5f, 6), Vector3.Distance(from, to) * 1.05f, 0),
                Blocks.Between(from, to), new Vector3(0.92f));
        }
    }

    /// <summary>A place on the front slope: across from -1 to 1, up from 0 to 1.</summary>
    private Vector3 Point(bool isEnd, float across, float up)
    {
        var (width, depth) = isEnd ? (size.Z, size.X) : (size.X, size.Z);
        var (upperWidth, upperDepth) = isEnd ? (top.Y, top.X) : (top.X, top.Y);
        // Full at an eave's corner, but 1/16 halfway to it. It ignores the sign of across, so
        // neighbouring slopes meet at their corners.
        var swing = MathF.Pow(MathF.Abs(across), 4) * (1 - up) * (1 - up);
        var half = new Vector2(width + (upperWidth - width) * up, depth + (upperDepth - depth) * up) / 2 * (1 + 0.07f * swing);
        // The power makes the slope hollow: halfway up it has about 37% of the height. Max is
        // needed as AddBand asks for places just below 0, where Pow would give NaN.
        return new Vector3(across * half.X, size.Y * MathF.Pow(MathF.Max(up, 0), 1.45f) + lift * swing, -half.Y);
    }
}
