using System.Buffers.Binary;

namespace Brenvale.Engine;

/// <summary>Packs sounds into the files that the game plays: QOA, which most players know, too.</summary>
public static class SoundFile
{
    public const string Extension = ".qoa";
    private const int Ears = 2;
    private const int StepCount = 16;
    private const float Loudest = 32767;

    /// <param name="left">Samples from -1 to 1, <see cref="AudioMixer.Rate"/> of them a second.</param>
    /// <param name="right">As many for the other ear.</param>
    /// <param name="loopStart">The sample with which a looping source goes on after the last one.</param>
    public static byte[] Write(float[] left, float[] right, int loopStart = 0)
    {
        var length = left.Length;
        float[][] tracks = [left, right];
        var predictors = new[] { SamplePredictor.Fresh, SamplePredictor.Fresh };
        var file = new MemoryStream();
        WriteNumber(file, Qoa.FileMark);
        WriteNumber(file, (uint)length);
        for (var start = 0; start < length; start += Qoa.FrameSamples)
        {
            file.Write(PackFrame(tracks, start, Math.Min(Qoa.FrameSamples, length - start), predictors));
        }

        if (loopStart == 0) return file.ToArray();
        WriteNumber(file, Qoa.LoopMark);
        WriteNumber(file, (uint)loopStart);
        return file.ToArray();
    }

    private static byte[] PackFrame(float[][] tracks, int start, int count, SamplePredictor[] predictors)
    {
        var frame = new byte[Qoa.FrameSize(Ears, count)];
        var head = (ulong)Ears << 56 | (ulong)AudioMixer.Rate << 32 | (ulong)count << 16 | (ushort)frame.Length;
        BinaryPrimitives.WriteUInt64BigEndian(frame, head);
        var place = Qoa.FrameHeaderSize;
        for (var ear = 0; ear < Ears; ear++, place += SamplePredictor.Size) predictors[ear].Write(frame.AsSpan(place));

        Span<int> samples = stackalloc int[Qoa.SliceSamples];
        for (var slice = 0; slice < count; slice += Qoa.SliceSamples)
        {
            for (var ear = 0; ear < Ears; ear++, place += Qoa.SliceSize)
            {
                for (var i = 0; i < samples.Length; i++) samples[i] = SampleAt(tracks[ear], start + slice + i);
                BinaryPrimitives.WriteUInt64BigEndian(frame.AsSpan(place), PackSlice(samples, ref predictors[ear]));
            }
        }

        return frame;
    }

    private static int SampleAt(float[] track, int index) =>
        index < track.Length ? (int)MathF.Round(Math.Clamp(track[index], -1, 1) * Loudest) : 0;

    /// <summary>Tries all step sizes and takes the one that comes nearest to the sound.</summary>
    private static ulong PackSlice(ReadOnlySpan<int> samples, ref SamplePredictor predictor)
    {
        var (best, bestError, bestPredictor) = (0ul, long.MaxValue, predictor);
        for (var step = 0; step < StepCount; step++)
        {
            var trial = predictor;
            var error = 0L;
            var packed = (ulong)step;
            var differences = Qoa.DifferencesOf(step);
            for (var i = 0; i < samples.Length && error < bestError; i++)
            {
                var guess = trial.Guess;
                var value = Nearest(differences, samples[i] - guess);
                var sample = Math.Clamp(guess + differences[value], short.MinValue, short.MaxValue);
                long miss = samples[i] - sample;
                error += miss * miss + trial.Strain;
                trial.Learn(sample, differences[value]);
                packed = packed << 3 | (uint)value;
            }

            if (error < bestError) (best, bestError, bestPredictor) = (packed, error, trial);
        }

        predictor = bestPredictor;
        return best;
    }

    /// <summary>The even values lie above the guess, the odd ones below, each further out than the last.</summary>
    private static int Nearest(ReadOnlySpan<int> differences, int difference)
    {
        var side = difference < 0 ? 1 : 0;
        var distance = Math.Abs(difference);
        for (var value = side; value < 6; value += 2)
        {
            if (2 * distance <= Math.Abs(differences[value]) + Math.Abs(differences[value + 2])) return value;
        }

        return 6 + side;
    }

    private static void WriteNumber(MemoryStream file, uint number)
    {
        Span<byte> bytes = stackalloc byte[sizeof(uint)];
        BinaryPrimitives.WriteUInt32BigEndian(bytes, number);
        file.Write(bytes);
    }
}
