namespace Brenvale.Engine;

/// <summary>A smooth line through keys; flat before the first and after the last.</summary>
public sealed class Curve(params CurveKey[] keys)
{
    public static readonly Curve Line = new(new CurveKey(0, 0, 1, 1), new CurveKey(1, 1, 1, 1));

    public IReadOnlyList<CurveKey> Keys { get; } = [.. keys.OrderBy(key => key.Time)];

    public float Length => Keys.Count == 0 ? 0 : Keys[^1].Time;

    public float At(float time)
    {
        if (Keys.Count == 0) return 0;
        if (time <= Keys[0].Time) return Keys[0].Value;

        for (var i = 1; i < Keys.Count; i++)
        {
            if (time < Keys[i].Time) return Between(Keys[i - 1], Keys[i], time);
        }

        return Keys[^1].Value;
    }

    private static float Between(CurveKey from, CurveKey to, float time)
    {
        var width = to.Time - from.Time;
        var t = (time - from.Time) / width;
        var (t2, t3) = (t * t, t * t * t);
        return (2 * t3 - 3 * t2 + 1) * from.Value + (t3 - 2 * t2 + t) * width * from.OutSlope
            + (-2 * t3 + 3 * t2) * to.Value + (t3 - t2) * width * to.InSlope;
    }
}
