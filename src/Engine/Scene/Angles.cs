using System.Numerics;

namespace Brenvale.Engine;

/// <summary>Rotations in degrees: roll first, then pitch, then yaw about the world's vertical; positive pitch looks down.</summary>
public static class Angles
{
    public const float ToRadians = MathF.PI / 180;
    public const float ToDegrees = 180 / MathF.PI;

    public static Quaternion ToRotation(Vector3 angles) => ToRotation(angles.X, angles.Y, angles.Z);

    public static Quaternion ToRotation(float pitch, float yaw, float roll) =>
        Quaternion.CreateFromYawPitchRoll(yaw * ToRadians, pitch * ToRadians, roll * ToRadians);

    /// <summary>Pitch, yaw and roll, each 0 to 360.</summary>
    public static Vector3 Of(Quaternion rotation)
    {
        var (x, y, z, w) = (rotation.X, rotation.Y, rotation.Z, rotation.W);
        var sinPitch = 2 * (w * x - y * z);
        if (MathF.Abs(sinPitch) > 0.99999f)
        {
            // Looking straight up or down, yaw and roll turn about the same axis: count it all as yaw.
            var yaw = MathF.Atan2(2 * (w * y - x * z), 1 - 2 * (y * y + z * z));
            return Positive(new Vector3(MathF.CopySign(MathF.PI / 2, sinPitch), yaw, 0));
        }

        return Positive(new Vector3(
            MathF.Asin(sinPitch),
            MathF.Atan2(2 * (w * y + x * z), 1 - 2 * (x * x + y * y)),
            MathF.Atan2(2 * (w * z + x * y), 1 - 2 * (x * x + z * z))));
    }

    /// <summary>Unit length; nothing at all is no rotation.</summary>
    public static Quaternion Normalized(Quaternion rotation) =>
        rotation.LengthSquared() < 1e-12f ? Quaternion.Identity : Quaternion.Normalize(rotation);

    /// <summary>The rotation whose forward axis points along <paramref name="direction"/>.</summary>
    public static Quaternion Looking(Vector3 direction, Vector3 up)
    {
        if (direction.LengthSquared() < 1e-10f) return Quaternion.Identity;
        var forward = Vector3.Normalize(direction);
        var right = Vector3.Cross(up, forward);
        if (right.LengthSquared() < 1e-10f) right = Vector3.Cross(Vector3.UnitZ, forward);
        if (right.LengthSquared() < 1e-10f) right = Vector3.UnitX;
        right = Vector3.Normalize(right);
        var trueUp = Vector3.Cross(forward, right);
        return Quaternion.Normalize(Quaternion.CreateFromRotationMatrix(new Matrix4x4(
            right.X, right.Y, right.Z, 0,
            trueUp.X, trueUp.Y, trueUp.Z, 0,
            forward.X, forward.Y, forward.Z, 0,
            0, 0, 0, 1)));
    }

    /// <summary>The same angle between -180 and 180.</summary>
    public static float Signed(float degrees) => degrees - 360 * MathF.Round(degrees / 360);

    private static Vector3 Positive(Vector3 radians) =>
        new(Positive(radians.X * ToDegrees), Positive(radians.Y * ToDegrees), Positive(radians.Z * ToDegrees));

    private static float Positive(float degrees) => degrees < -0.0001f ? degrees + 360 : MathF.Max(degrees, 0);
}
