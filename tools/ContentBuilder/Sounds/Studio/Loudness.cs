namespace Brenvale.ContentBuilder.Sounds.Studio;

/// <summary>Measures how loud a sound is to the ear, in decibels below the loudest one that can be stored.</summary>
internal sealed class Loudness
{
    private const double Offset = -0.691;
    private const int BlocksASecond = 100;
    private const int BlockSize = Recording.Rate / BlocksASecond;
    private const double Moment = 0.4;
    private const float Silence = -70;
    private const float Quiet = 10;
    private const float BassTop = 150;

    // How the head and the ear weigh pitches, as broadcasters measure it: a filter for the head, one for the deep end.
    private static readonly double[] Head = [1.53512485958697, -2.69169618940638, 1.19839281085285, -1.69065929318241, 0.73248077421585];
    private static readonly double[] Ear = [1, -2, 1, -1.99004745483398, 0.99007225036621];

    // The sum of all power before each block.
    private readonly double[] power;

    public Loudness(Recording sound)
    {
        power = new double[(sound.Length + BlockSize - 1) / BlockSize + 1];
        Weigh(sound.Left);
        Weigh(sound.Right);
        for (var i = 1; i < power.Length; i++) power[i] += power[i - 1];
    }

    /// <summary>Of all that is heard: silence and stretches much quieter than the rest don't count.</summary>
    public float Average
    {
        get
        {
            var heard = Stretches(Moment).Where(loudness => loudness > Silence).ToList();
            var limit = MeanOf(heard) - Quiet;
            return MeanOf(heard.Where(loudness => loudness > limit));
        }
    }

    /// <summary>The loudest stretch of the given length; a shorter sound counts as if silence followed.</summary>
    public float Loudest(double seconds) => Stretches(seconds).Max();

    public float Quietest(double seconds) => Stretches(seconds).Min();

    public static float PeakOf(Recording sound) => Math.Max(Peak(sound.Left), Peak(sound.Right));

    /// <summary>The share of its power that is deep.</summary>
    public static double BassIn(Recording sound)
    {
        var (all, deep, low) = (0.0, 0.0, (First: 0.0, Second: 0.0));
        const double Share = 2 * Math.PI * BassTop / Recording.Rate;
        for (var i = 0; i < sound.Length; i++)
        {
            var sample = sound.Left[i] + sound.Right[i];
            low.First += (sample - low.First) * Share;
            low.Second += (low.First - low.Second) * Share;
            all += sample * sample;
            deep += low.Second * low.Second;
        }

        return all == 0 ? 0 : deep / all;
    }

    private static float Peak(float[] track) => track.Length == 0 ? 0 : Math.Max(track.Max(), -track.Min());

    private static float MeanOf(IEnumerable<float> loudness) =>
        10 * MathF.Log10(loudness.Select(one => MathF.Pow(10, one / 10)).DefaultIfEmpty(1e-12f).Average());

    private IEnumerable<float> Stretches(double seconds)
    {
        var window = (int)Math.Round(seconds * BlocksASecond);
        if (window >= power.Length) return [ToDecibels(power[^1], window)];
        return Enumerable.Range(0, power.Length - window).Select(start => ToDecibels(power[start + window] - power[start], window));
    }

    private static float ToDecibels(double power, int blocks) => (float)(Offset + 10 * Math.Log10(power / (blocks * BlockSize) + 1e-12));

    private void Weigh(float[] track)
    {
        var (head, ear) = (new Filter(Head), new Filter(Ear));
        for (var i = 0; i < track.Length; i++)
        {
            var sample = ear.Next(head.Next(track[i]));
            power[i / BlockSize + 1] += sample * sample;
        }
    }

    private struct Filter(double[] numbers)
    {
        private double first;
        private double second;

        public double Next(double sample)
        {
            var result = numbers[0] * sample + first;
            first = numbers[1] * sample - numbers[3] * result + second;
            second = numbers[2] * sample - numbers[4] * result;
            return result;
        }
    }
}
