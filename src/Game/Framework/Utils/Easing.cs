/*
 * Blends a start and an end value by the fraction t / d after bending it along the curve of the
 * ease type. The public methods hand that fraction to PartAt, which evaluates the polynomial whose
 * coefficients FactorsOf supplies. Numbers and Vector2 use the result as it is, while Vector3,
 * colours and rotations go through Limited first. No state is kept, so callers pass the elapsed
 * time on each call, and d must not be 0.
 */
using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>
/// Interpolation along polynomial easing curves. Numbers and points in the plane may
/// run past both ends; all others stop there.
/// </summary>
public static class Easing
{
    public static float EasingFloat(float t, float from, float to, float d, EaseType easeType = EaseType.Linear) =>
        from + (to - from) * PartAt(t / d, easeType);

    public static Vector2 EasingVector2(float t, Vector2 from, Vector2 to, float d, EaseType easeType = EaseType.Linear) =>
        from + (to - from) * PartAt(t / d, easeType);

    public static Vector3 EasingVector3(float t, Vector3 from, Vector3 to, float d, EaseType easeType = EaseType.Linear) =>
        Vector3.Lerp(from, to, Limited(t / d, easeType));

    public static Color EasingColor(float t, Color from, Color to, float d, EaseType easeType = EaseType.Linear) =>
        Color.Mix(from, to, Limited(t / d, easeType));

    /// <summary>
    /// Quaternion.Lerp blends the components and normalizes the result, so the turning speed is not
    /// quite even.
    /// </summary>
    public static Quaternion EasingQuaternion(float t, Quaternion from, Quaternion to, float d, EaseType easeType = EaseType.Linear) =>
        Quaternion.Lerp(from, to, Limited(t / d, easeType));

    /// <summary>Between two rotations given by their angles in degrees.</summary>
    public static Quaternion EasingQuaternion(float t, Vector3 from, Vector3 to, float d, EaseType easeType = EaseType.Linear) =>
        EasingQuaternion(t, Angles.ToRotation(from), Angles.ToRotation(to), d, easeType);

    /// <summary>
    /// Clamps the curve's result, not the time: BackInCubic at 0.5 gives -0.75 + 0.5 = -0.25, which
    /// becomes 0 here, whereas EasingFloat would step back behind its start.
    /// </summary>
    private static float Limited(float time, EaseType easeType) => Math.Clamp(PartAt(time, easeType), 0, 1);

    private static float PartAt(float time, EaseType easeType)
    {
        var part = 0f;
        var factors = FactorsOf(easeType);
        // Horner's scheme from the highest power down; multiplying after each addition leaves no
        // constant term, so time 0 gives 0. InOutCubic at 0.5 runs -1, 1, 0.5.
        for (var i = factors.Length - 1; i >= 0; i--) part = (part + factors[i]) * time;
        return part;
    }

    /// <summary>The polynomial's coefficients, from the linear term up. They add up to 1.</summary>
    private static ReadOnlySpan<float> FactorsOf(EaseType easeType) => easeType switch
    {
        EaseType.InOutCubic => [0, 3, -2],
        EaseType.InOutQuintic => [0, 0, 10, -15, 6],
        EaseType.InQuintic => [0, 0, 0, 0, 1],
        EaseType.InQuartic => [0, 0, 0, 1],
        EaseType.InCubic => [0, 0, 1],
        EaseType.InQuadratic => [0, 1],
        EaseType.OutQuintic => [5, -10, 10, -5, 1],
        EaseType.OutQuartic => [4, -6, 4, -1],
        EaseType.OutCubic => [3, -3, 1],
        EaseType.OutInCubic => [3, -6, 4],
        EaseType.BackInCubic => [0, -3, 4],
        EaseType.BackInQuartic => [0, -3, 2, 2],
        EaseType.OutBackCubic => [6, -9, 4],
        EaseType.OutBackQuartic => [8, -15, 10, -2],
        EaseType.OutElasticSmall => [15, -67, 126, -106, 33],
        EaseType.OutElasticBig => [20, -100, 200, -175, 56],
        EaseType.InElasticSmall => [0, -5, 32, -59, 33],
        EaseType.InElasticBig => [0, -10, 60, -105, 56],
        _ => [1],
    };
}
