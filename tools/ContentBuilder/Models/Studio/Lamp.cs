using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.ContentBuilder.Models.Studio;

/// <summary>The light in the studio: the same sums as in the game's window, with shadows that are soft at their edges.</summary>
internal static class Lamp
{
    private static readonly Ambience Around = new();

    // A picture on a card has no bright room around it, so it brings a little more of that light itself.
    private const float Fill = 1.22f;
    private static readonly Vector3 Sky = Linear(Around.Sky) * Fill;
    private static readonly Vector3 Equator = Linear(Around.Equator) * Fill;
    private static readonly Vector3 Ground = Linear(Around.Ground) * Fill;
    private static readonly Vector3 Strength = Linear(new Color(1, 0.97f, 0.92f)) * 0.92f;

    /// <summary>Where the lamp stands, as seen from the viewer: over the left shoulder.</summary>
    private static readonly Vector3 Shoulder = Vector3.Normalize(new Vector3(-0.42f, 0.75f, -0.85f));

    public static Vector3 Towards(in View view)
    {
        // It goes round with the viewer but keeps its height.
        var ahead = Vector3.Transform(Vector3.UnitZ, view.Rotation);
        var yaw = MathF.Atan2(ahead.X, ahead.Z);
        return Vector3.Transform(Shoulder, Quaternion.CreateFromAxisAngle(Vector3.UnitY, yaw));
    }

    /// <param name="arriving">The part of the lamp's light that nothing holds back, 0 to 1.</param>
    public static Vector3 Shade(
        Vector3 color, Vector3 facing, float openness, in Surface surface, Vector3 towardsLamp, Vector3 towardsViewer, float arriving)
    {
        if (Vector3.Dot(facing, towardsViewer) < 0) facing = Vector3.Reflect(facing, towardsViewer);
        var closed = openness * openness;
        var ambient = AmbientFrom(facing.Y);
        var direct = MathF.Max(Vector3.Dot(facing, towardsLamp), 0) * arriving;
        var light = ambient * closed + Strength * direct * (0.5f + 0.5f * openness);
        var shine = Squared(MathF.Max(Vector3.Dot(facing, Vector3.Normalize(towardsViewer + towardsLamp)), 0), times: 5) * direct;
        var edge = Squared(1 - MathF.Max(Vector3.Dot(facing, towardsViewer), 0), times: 2) * (facing.Y * 0.5f + 0.5f) * closed;
        var sum = color * color * light + Strength * shine * surface.Gloss + ambient * edge * surface.Rim
            + surface.Glow * surface.Glow * color * color;
        return Vector3.SquareRoot(Vector3.Clamp(sum, Vector3.Zero, Vector3.One));
    }

    private static float Squared(float value, int times)
    {
        for (var i = 0; i < times; i++) value *= value;
        return value;
    }

    private static Vector3 AmbientFrom(float up)
    {
        var height = up * 0.5f + 0.5f;
        var lower = Vector3.Lerp(Ground, Equator, Math.Clamp(height * 2, 0, 1));
        return Vector3.Lerp(lower, Sky, Math.Clamp(height * 2 - 1, 0, 1));
    }

    private static Vector3 Linear(Color color) => new(color.R * color.R, color.G * color.G, color.B * color.B);
}
