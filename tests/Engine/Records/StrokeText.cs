using System.Globalization;
using System.Numerics;
using Brenvale.Engine.Tests.Rendering;

namespace Brenvale.Engine.Tests.Records;

/// <summary>Tells in words what a call to draw brings to the graphics card.</summary>
internal static class StrokeText
{
    // Most places are halves or quarters of a pixel. Without it, the last bit of a number would decide how they are rounded.
    private const float Nudge = 0.0002f;

    // Numbers up to this are parts of a whole and need more decimals than pixels do.
    private const float LargestPart = 2;

    private const int QuadCorners = 4;

    /// <summary>With what and where something is drawn.</summary>
    public static string HeadOf(Stroke stroke)
    {
        var state = stroke.State == DrawState.Blend ? "" : $" {stroke.State}";
        var target = stroke.Target == 0 ? "" : $" into picture {stroke.Target}";
        var clip = stroke.Clip is { } box ? $" inside {box.X} {box.Y} {box.Width}x{box.Height}" : "";
        return $"shader {stroke.Shader}, texture {stroke.Texture}{state}{target}{clip}";
    }

    public static string Of((uint Target, PixelBox Area, Vector4? Color) clear)
    {
        var color = clear.Color is { } value ? Numbers(value) : "depth";
        return $"{color} in picture {clear.Target} at {clear.Area.X} {clear.Area.Y} {clear.Area.Width}x{clear.Area.Height}";
    }

    /// <summary>The material, the lights and the shapes of a call.</summary>
    public static IEnumerable<string> PartsOf(Stroke stroke) =>
    [
        .. stroke.Look.Index().Select(value => $"look {value.Index}: {Numbers(value.Item)}"),
        .. stroke.Lights.Index().Where(light => light.Item != Vector4.Zero).Select(light => $"light {light.Index}: {Numbers(light.Item)}"),
        .. stroke.IsModel ? [Model(stroke)] : Pictures(stroke.Corners),
    ];

    private static string Model(Stroke stroke)
    {
        var places = stroke.Corners.Select(corner => corner.Place).ToList();
        var (min, max) = (places.Aggregate(Vector3.Min), places.Aggregate(Vector3.Max));
        var first = stroke.Corners[0];
        var kind = stroke.IsUnshaded ? "unshaded triangles" : "triangles";
        return $"{stroke.Triangles} {kind} {Numbers(min.X, min.Y)} to {Numbers(max.X, max.Y)}, {Numbers(min.Z, max.Z)} deep, "
            + $"one corner at {Numbers(first.Place.X, first.Place.Y)} facing {Numbers(first.Facing.X, first.Facing.Y, first.Facing.Z)}";
    }

    private static IEnumerable<string> Pictures(IReadOnlyList<DrawnCorner> corners)
    {
        for (var i = 0; i < corners.Count; i++)
        {
            if (i + QuadCorners <= corners.Count && IsUpright(corners[i], corners[i + 1], corners[i + 2], corners[i + 3]))
            {
                yield return $"{Place(corners[i])} to {Place(corners[i + 2])}{ColorOf(corners[i])}";
                i += QuadCorners - 1;
            }
            else
            {
                yield return Place(corners[i]) + ColorOf(corners[i]);
            }
        }
    }

    /// <summary>A rectangle of one colour that shows its texture upright: two of its corners tell the rest.</summary>
    private static bool IsUpright(DrawnCorner a, DrawnCorner b, DrawnCorner c, DrawnCorner d) =>
        Place(b) == Place(a with { Place = a.Place with { Y = c.Place.Y }, Uv = a.Uv with { Y = c.Uv.Y } })
        && Place(d) == Place(c with { Place = c.Place with { Y = a.Place.Y }, Uv = c.Uv with { Y = a.Uv.Y } })
        && a.Color == b.Color && b.Color == c.Color && c.Color == d.Color;

    private static string Place(DrawnCorner corner) =>
        $"{Numbers(corner.Place.X, corner.Place.Y)} ({Numbers(corner.Uv.X, corner.Uv.Y)})";

    private static string ColorOf(DrawnCorner corner) => corner.Color == uint.MaxValue
        ? "" : $" #{corner.Color & 255:X2}{corner.Color >> 8 & 255:X2}{corner.Color >> 16 & 255:X2}{corner.Color >> 24:X2}";

    private static string Numbers(Vector4 value) => Numbers(value.X, value.Y, value.Z, value.W);

    private static string Numbers(params ReadOnlySpan<float> values) => string.Join(' ', values.ToArray().Select(Number));

    private static string Number(float value)
    {
        var text = (value + Nudge).ToString(MathF.Abs(value) < LargestPart ? "0.###" : "0.#", CultureInfo.InvariantCulture);
        return text == "-0" ? "0" : text;
    }
}
