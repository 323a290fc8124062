using System.Globalization;

namespace Brenvale.Engine;

/// <summary>A smooth line through keys; flat before the first and after the last.</summary>
public sealed class Curve(params CurveKey[] keys)
{
    public static readonly Curve Line = new(new CurveKey(0, 0, 1, 1), new CurveKey(1, 1, 1, 1));

    public IReadOnlyList<CurveKey> Keys { get; } = [.. keys.OrderBy(key => key.Time)];

    public float Length => Keys.Count == 0 ? 0 : Keys[^1].Time;

    /// <summary>Reads keys such as "0 0, 0.6 1.2, 1 1": time, value and, if need be, the slopes before and after.</summary>
    public static bool TryParse(string text, out Curve curve)
    {
        var keys = new List<CurveKey>();
        foreach (var key in text.Split(','))
        {
            var numbers = key.Split(' ', StringSplitOptions.RemoveEmptyEntries)
                .Select(word => float.TryParse(word, CultureInfo.InvariantCulture, out var number) ? number : float.NaN).ToArray();
            if (numbers is [var time, var value, .. var slopes] && slopes.Length is 0 or 2 && !numbers.Contains(float.NaN))
            {
                keys.Add(slopes.Length == 0 ? new CurveKey(time, value) : new CurveKey(time, value, slopes[0], slopes[1]));
            }
        }

        curve = new Curve([.. keys]);
        return keys.Count == text.Split(',').Length;
    }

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
