/*
 * Marks a position or rotation as the camera's own by filling it with -2000, which the IsOwn
 * overloads recognise within a small tolerance.
 */
using System.Numerics;

namespace Brenvale.Game.Puzzle;

/// <summary>Sentinel values that mean "keep the camera's current pose".</summary>
public static class CameraPose
{
    private const float Unset = -2000;
    private const float Tolerance = 0.002f;

    public static Vector3 OwnPosition => new(Unset);

    public static Quaternion OwnRotation => new(Unset, Unset, Unset, Unset);

    public static bool IsOwn(Vector3 position) => IsUnset(position.X) || IsUnset(position.Y) || IsUnset(position.Z);

    /// <summary>
    /// All four components must be unset here, whereas one is enough for a position.
    /// </summary>
    public static bool IsOwn(Quaternion rotation) =>
        IsUnset(rotation.X) && IsUnset(rotation.Y) && IsUnset(rotation.Z) && IsUnset(rotation.W);

    private static bool IsUnset(float value) => MathF.Abs(value - Unset) < Tolerance;
}
