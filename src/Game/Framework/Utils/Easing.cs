namespace Brenvale.Game.Framework;

/// <summary>Interpolation along polynomial easing curves, which may run past both ends.</summary>
public static class Easing
{
    public static float EasingFloat(float t, float from, float to, float d, EaseType easeType = EaseType.Linear) =>
        from + (to - from) * PartAt(t / d, easeType);

    private static float PartAt(float time, EaseType easeType)
    {
        var part = 0f;
        var factors = FactorsOf(easeType);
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
