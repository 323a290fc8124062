using System.Globalization;
using System.Numerics;

namespace Brenvale.Engine;

/// <summary>
/// One moving value of a clip. Keys are written as "time: value ease; ...", for example "0: 0.6; 0.25: 1 OutBack".
/// </summary>
[Data(IsShared = true)]
public sealed class ClipTrack
{
    private string keys = "";
    private ClipKey[] parsed = [];

    /// <summary>The path of the object below the animator; empty for the animator's own.</summary>
    public string Target { get; set; } = "";

    /// <summary>The name of the value: see <see cref="AnimatedValue"/>.</summary>
    public string What { get; set; } = "";

    public string Keys
    {
        get => keys;
        set
        {
            keys = value;
            parsed = [.. value.Split(';', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries).Select(Parse)];
        }
    }

    public float Length => parsed.Length == 0 ? 0 : parsed[^1].Time;

    public Vector4 At(float time)
    {
        if (parsed.Length == 0) return Vector4.Zero;
        if (time <= parsed[0].Time) return parsed[0].Value;

        for (var i = 1; i < parsed.Length; i++)
        {
            var to = parsed[i];
            if (time >= to.Time) continue;
            var from = parsed[i - 1];
            var part = Easing.At(to.Ease, (time - from.Time) / (to.Time - from.Time));
            return from.Value + (to.Value - from.Value) * part;
        }

        return parsed[^1].Value;
    }

    private static ClipKey Parse(string text)
    {
        var colon = text.IndexOf(':');
        if (colon < 0) throw new FormatException($"A key is written as \"time: value\", not \"{text}\".");

        var words = text[(colon + 1)..].Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var hasEase = Enum.TryParse<Ease>(words[^1], out var ease) && !float.TryParse(words[^1], CultureInfo.InvariantCulture, out _);
        return new ClipKey(Number(text[..colon]), ToVector(hasEase ? words[..^1] : words), hasEase ? ease : Ease.InOutSine);
    }

    // One number alone stands for all axes, as a scale needs it.
    private static Vector4 ToVector(string[] words) => words.Length switch
    {
        1 when Color.TryParse(words[0], out var color) => color.ToVector(),
        1 => new Vector4(Number(words[0])),
        2 => new Vector4(Number(words[0]), Number(words[1]), 0, 0),
        3 => new Vector4(Number(words[0]), Number(words[1]), Number(words[2]), 0),
        _ => new Vector4(Number(words[0]), Number(words[1]), Number(words[2]), Number(words[3])),
    };

    private static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);
}
