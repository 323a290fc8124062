using System.Numerics;

namespace Brenvale.ContentBuilder.Models.Files;

/// <summary>
/// Between the game's space and that of .glb files, whose fronts look the other way along z, and whose colours are amounts of
/// light.
/// </summary>
internal static class GlbSpace
{
    public static Vector3 Flip(Vector3 vector) => vector with { Z = -vector.Z };

    public static Quaternion Flip(Quaternion rotation) => new(-rotation.X, -rotation.Y, rotation.Z, rotation.W);

    public static Vector3 ToLight(Vector3 color) => color * color;

    public static Vector3 ToColor(Vector3 light) => Vector3.SquareRoot(Vector3.Max(light, Vector3.Zero));
}
