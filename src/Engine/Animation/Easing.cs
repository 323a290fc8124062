namespace Brenvale.Engine;

/// <summary>The easing functions of <see cref="Ease"/>.</summary>
internal static class Easing
{
    private const float Overshoot = 1.70158f;

    /// <summary>The eased progress for a normalised time.</summary>
    public static float At(Ease ease, float time) => ease switch
    {
        Ease.Linear => time,
        Ease.InQuad => time * time,
        Ease.OutQuad => time * (2 - time),
        Ease.InOutQuad => InOut(time, 2),
        Ease.InSine => 1 - MathF.Cos(time * MathF.PI / 2),
        Ease.OutSine => MathF.Sin(time * MathF.PI / 2),
        Ease.InOutSine => (1 - MathF.Cos(time * MathF.PI)) / 2,
        Ease.InCubic => time * time * time,
        Ease.OutCubic => Out(time, 3),
        Ease.InOutCubic => InOut(time, 3),
        Ease.InQuart => MathF.Pow(time, 4),
        Ease.OutQuart => Out(time, 4),
        Ease.InQuint => MathF.Pow(time, 5),
        Ease.OutQuint => Out(time, 5),
        Ease.InExpo => time <= 0 ? 0 : MathF.Pow(2, 10 * (time - 1)),
        Ease.OutExpo => time >= 1 ? 1 : 1 - MathF.Pow(2, -10 * time),
        Ease.InBack => time * time * ((Overshoot + 1) * time - Overshoot),
        Ease.OutBack => 1 + (time - 1) * (time - 1) * ((Overshoot + 1) * (time - 1) + Overshoot),
        Ease.OutElastic => Elastic(time),
        Ease.OutBounce => Bounce(time),
        _ => time,
    };

    private static float Out(float time, int power) => 1 - MathF.Pow(1 - time, power);

    private static float InOut(float time, int power) =>
        time < 0.5f ? MathF.Pow(time * 2, power) / 2 : 1 - MathF.Pow((1 - time) * 2, power) / 2;

    private static float Elastic(float time) =>
        time is <= 0 or >= 1 ? Math.Clamp(time, 0, 1) : MathF.Pow(2, -10 * time) * MathF.Sin((time - 0.075f) * MathF.Tau / 0.3f) + 1;

    private static float Bounce(float time)
    {
        const float strength = 7.5625f;
        if (time < 1 / 2.75f) return strength * time * time;
        var (hop, floor) = time < 2 / 2.75f ? (1.5f, 0.75f) : time < 2.5f / 2.75f ? (2.25f, 0.9375f) : (2.625f, 0.984375f);
        time -= hop / 2.75f;
        return strength * time * time + floor;
    }
}
