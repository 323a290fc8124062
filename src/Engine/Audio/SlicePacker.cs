using System.Runtime.Intrinsics;

namespace Brenvale.Engine;

/// <summary>Packs samples with the step size that comes nearest to the sound.</summary>
internal static class SlicePacker
{
    /// <param name="predictor">What the samples before have taught; it learns these, too.</param>
    public static ulong Pack(ReadOnlySpan<int> samples, ref SamplePredictor predictor)
    {
        Span<Vector512<int>> values = stackalloc Vector512<int>[samples.Length];
        var trials = new StepTrials(predictor);
        for (var i = 0; i < samples.Length; i++) values[i] = trials.Pack(samples[i]);

        var step = trials.Best;
        var packed = (ulong)step;
        var differences = Qoa.DifferencesOf(step);
        foreach (ref readonly var ofAllSteps in values)
        {
            var value = ofAllSteps[step];
            predictor.Learn(Math.Clamp(predictor.Guess + differences[value], short.MinValue, short.MaxValue), differences[value]);
            packed = packed << 3 | (uint)value;
        }

        return packed;
    }
}
