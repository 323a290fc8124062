using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>Brings the camera closer to a low model, which would look small on the result page from where a tower fills it.</summary>
internal static class TurningFit
{
    // Shares of half the window, from its middle: between the banner and the description.
    private const float Side = 0.98f;
    private const float Above = 0.62f;
    private const float Below = 0.42f;
    private const float Closest = 0.78f;
    private const int Directions = 12;

    /// <param name="usual">The distance that is never exceeded.</param>
    public static float DistanceTo(SceneObject model, Vector3 target, Camera camera, float pitch, float usual)
    {
        var height = MathF.Tan(camera.FieldOfView / 2 * Angles.ToRadians);
        var toView = Quaternion.Inverse(Angles.ToRotation(pitch, 0, 0));
        var needed = 0f;
        foreach (var (level, radius) in ModelBounds.RingsOf(model))
        {
            for (var i = 0; i < Directions; i++)
            {
                var (sin, cos) = MathF.SinCos(MathF.Tau * i / Directions);
                var seen = Vector3.Transform(new Vector3(radius * sin, level, radius * cos) - target with { X = 0, Z = 0 }, toView);
                var across = MathF.Abs(seen.X) / (height * camera.Aspect * Side);
                var upright = seen.Y / height / (seen.Y > 0 ? Above : -Below);
                needed = MathF.Max(needed, MathF.Max(across, upright) - seen.Z);
            }
        }

        return Math.Clamp(needed, usual * Closest, usual);
    }
}
