namespace Brenvale.ContentBuilder.Sounds.Studio;

/// <summary>Measures how loud a sound is to the ear, in decibels below the loudest one that can be stored.</summary>
internal static class Loudness
{
    private const double Offset = -0.691;

    // How the head and the ear weigh pitches, as broadcasters measure it: a filter for the head, one for the deep end.
    private static readonly double[] Head = [1.53512485958697, -2.69169618940638, 1.19839281085285, -1.69065929318241, 0.73248077421585];
    private static readonly double[] Ear = [1, -2, 1, -1.99004745483398, 0.99007225036621];

    /// <summary>The loudest stretch of the given length; the whole sound when it is shorter.</summary>
    public static float Of(Recording sound, double seconds)
    {
        var power = new double[sound.Length + 1];
        Weigh(sound.Left, power);
        Weigh(sound.Right, power);
        for (var i = 1; i < power.Length; i++) power[i] += power[i - 1];

        var window = (int)(seconds * Recording.Rate);
        var loudest = power[^1];
        if (window < sound.Length)
            loudest = Enumerable.Range(0, sound.Length - window + 1).Max(start => power[start + window] - power[start]);
        return (float)(Offset + 10 * Math.Log10(loudest / window + 1e-12));
    }

    public static float PeakOf(Recording sound) => Math.Max(Peak(sound.Left), Peak(sound.Right));

    private static float Peak(float[] track) => track.Length == 0 ? 0 : Math.Max(track.Max(), -track.Min());

    private static void Weigh(float[] track, double[] power)
    {
        var (head, ear) = (new Filter(Head), new Filter(Ear));
        for (var i = 0; i < track.Length; i++)
        {
            var sample = ear.Next(head.Next(track[i]));
            power[i + 1] += sample * sample;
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
