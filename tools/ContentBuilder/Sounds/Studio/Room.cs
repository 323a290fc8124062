using System.Numerics;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Brenvale.ContentBuilder.Sounds.Studio;

/// <summary>Reverb: a feedback network of eight low-pass filtered delay lines, one in each lane of a vector.</summary>
internal sealed class Room
{
    private const float Softness = 0.45f;
    private const float Floor = 180;
    private const float Scatter = 0.62f;

    /// <summary>More samples than the longest way takes, and a power of two.</summary>
    private const int Memory = 8192;
    private static readonly int[] Ways = [1423, 1777, 2137, 2459, 2801, 3163, 3499, 3833];
    private static readonly int[] Corners = [142, 379, 107, 277];
    private static readonly Vector256<float> LeftEar = Vector256.Create(1f, 0, -1, 0, 1, 0, -1, 0);
    private static readonly Vector256<float> RightEar = Vector256.Create(0f, 1, 0, -1, 0, 1, 0, -1);
    private readonly int[] ways;
    private readonly Vector256<float> losses;

    // What arrives from each line at a moment.
    private readonly Vector256<float>[] arriving = new Vector256<float>[Memory];
    private Vector256<float> dulled;

    /// <param name="seconds">Until an echo is gone; a shorter one also means nearer walls.</param>
    private Room(float seconds)
    {
        var size = Math.Clamp(seconds / 1.8f, 0.25f, 1.2f);
        ways = [.. Ways.Select(way => (int)(way * size))];
        losses = Vector256.Create([.. ways.Select(way => MathF.Pow(10, -3 * way / (seconds * Recording.Rate)))]);
    }

    /// <summary>What the walls answer, alone.</summary>
    public static Recording Echo(Recording sound, float seconds)
    {
        var echo = new Recording();
        echo.Resize(sound.Length + (int)(seconds * Recording.Rate));
        sound.Left.CopyTo(echo.Left, 0);
        sound.Right.CopyTo(echo.Right, 0);
        foreach (var corner in Corners)
        {
            Diffuse(echo.Left, corner);
            Diffuse(echo.Right, corner + 23);
        }

        var room = new Room(seconds);
        for (var i = 0; i < echo.Length; i++) (echo.Left[i], echo.Right[i]) = room.Next(i, echo.Left[i], echo.Right[i]);
        TakeAwayBass(echo.Left);
        TakeAwayBass(echo.Right);
        return echo;
    }

    /// <summary>Spreads a knock into many small ones.</summary>
    private static void Diffuse(Span<float> track, int delay)
    {
        Span<float> before = new float[delay];
        while (track.Length > 0)
        {
            var part = track[..Math.Min(delay, track.Length)];
            Mix(part, before[..part.Length]);
            track = track[part.Length..];
        }
    }

    /// <summary>Mixes samples with those that came one delay before, and leaves there what the next ones will find.</summary>
    private static void Mix(Span<float> samples, Span<float> before)
    {
        var many = MemoryMarshal.Cast<float, Vector<float>>(samples);
        var manyBefore = MemoryMarshal.Cast<float, Vector<float>>(before);
        for (var i = 0; i < many.Length; i++)
        {
            var after = manyBefore[i] - Scatter * many[i];
            (manyBefore[i], many[i]) = (many[i] + Scatter * after, after);
        }

        for (var i = many.Length * Vector<float>.Count; i < samples.Length; i++)
        {
            var after = before[i] - Scatter * samples[i];
            (before[i], samples[i]) = (samples[i] + Scatter * after, after);
        }
    }

    private (float Left, float Right) Next(int time, float left, float right)
    {
        dulled += (arriving[time % Memory] * losses - dulled) * (1 - Softness);
        var share = Vector256.Sum(dulled) * 2 / Ways.Length;
        var leaving = dulled - Vector256.Create(share) + Vector256.Create(left, right, left, right, left, right, left, right);
        var lanes = MemoryMarshal.Cast<Vector256<float>, float>(arriving.AsSpan());
        for (var i = 0; i < ways.Length; i++) lanes[(time + ways[i]) % Memory * ways.Length + i] = leaving[i];
        return (Vector256.Sum(dulled * LeftEar) * 0.5f, Vector256.Sum(dulled * RightEar) * 0.5f);
    }

    /// <summary>Deep echoes only blur.</summary>
    private static void TakeAwayBass(Span<float> track)
    {
        var low = 0f;
        foreach (ref var sample in track)
        {
            low += (sample - low) * (2 * MathF.PI * Floor / Recording.Rate);
            sample -= low;
        }
    }
}
