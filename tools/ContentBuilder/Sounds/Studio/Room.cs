namespace Brenvale.ContentBuilder.Sounds.Studio;

/// <summary>Reverb: a feedback network of eight low-pass filtered delay lines.</summary>
internal sealed class Room
{
    private const float Softness = 0.45f;
    private const float Floor = 180;
    private static readonly int[] Ways = [1423, 1777, 2137, 2459, 2801, 3163, 3499, 3833];
    private static readonly int[] Corners = [142, 379, 107, 277];
    private readonly float[][] lines;
    private readonly float[] losses;
    private readonly float[] dulled = new float[Ways.Length];
    private readonly float[][] diffusers = [.. Corners.Concat(Corners.Select(length => length + 23)).Select(length => new float[length])];
    private readonly int[] turns = new int[Ways.Length + Corners.Length * 2];

    /// <param name="seconds">Until an echo is gone; a shorter one also means nearer walls.</param>
    private Room(float seconds)
    {
        var size = Math.Clamp(seconds / 1.8f, 0.25f, 1.2f);
        lines = [.. Ways.Select(way => new float[(int)(way * size)])];
        losses = [.. lines.Select(line => MathF.Pow(10, -3 * line.Length / (seconds * Recording.Rate)))];
    }

    /// <summary>What the walls answer, alone.</summary>
    public static Recording Echo(Recording sound, float seconds)
    {
        var room = new Room(seconds);
        var echo = new Recording();
        echo.Resize(sound.Length + (int)(seconds * Recording.Rate));
        var (lowLeft, lowRight, floor) = (0f, 0f, 2 * MathF.PI * Floor / Recording.Rate);
        for (var i = 0; i < echo.Length; i++)
        {
            var (left, right) = i < sound.Length ? (sound.Left[i], sound.Right[i]) : (0, 0);
            (left, right) = room.Next(left, right);
            // Deep echoes only blur.
            lowLeft += (left - lowLeft) * floor;
            lowRight += (right - lowRight) * floor;
            (echo.Left[i], echo.Right[i]) = (left - lowLeft, right - lowRight);
        }

        return echo;
    }

    private (float Left, float Right) Next(float left, float right)
    {
        left = Diffuse(left, 0);
        right = Diffuse(right, Corners.Length);

        var sum = 0f;
        for (var i = 0; i < lines.Length; i++)
        {
            var arriving = lines[i][turns[i]] * losses[i];
            dulled[i] += (arriving - dulled[i]) * (1 - Softness);
            sum += dulled[i];
        }

        var (outLeft, outRight) = (0f, 0f);
        var share = sum * 2 / lines.Length;
        for (var i = 0; i < lines.Length; i++)
        {
            var sign = (i & 2) == 0 ? 1 : -1;
            if ((i & 1) == 0) outLeft += dulled[i] * sign;
            else outRight += dulled[i] * sign;
            lines[i][turns[i]] = dulled[i] - share + ((i & 1) == 0 ? left : right);
            turns[i] = (turns[i] + 1) % lines[i].Length;
        }

        return (outLeft * 0.5f, outRight * 0.5f);
    }

    /// <summary>Spreads a knock into many small ones.</summary>
    private float Diffuse(float sample, int first)
    {
        const float Share = 0.62f;
        for (var i = first; i < first + Corners.Length; i++)
        {
            ref var turn = ref turns[lines.Length + i];
            var before = diffusers[i][turn];
            var after = before - Share * sample;
            diffusers[i][turn] = sample + Share * after;
            turn = (turn + 1) % diffusers[i].Length;
            sample = after;
        }

        return sample;
    }
}
