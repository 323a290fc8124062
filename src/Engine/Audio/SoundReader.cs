using System.Buffers.Binary;

namespace Brenvale.Engine;

/// <summary>Unpacks a stored sound from any place on, a few samples at a time: long music needs no more memory than a click.</summary>
internal sealed class SoundReader
{
    private const float Loudest = 32768;
    private readonly float[] slice = new float[Qoa.SliceSamples * Qoa.Channels];
    private readonly SamplePredictor[] predictors = new SamplePredictor[Qoa.Channels];
    private StoredSound sound = StoredSound.Silence;
    private int next;
    private int nextByte;

    /// <param name="stored">The sound to read.</param>
    /// <param name="start">The sample that is to come next.</param>
    public void Open(StoredSound stored, int start)
    {
        sound = stored;
        next = start / Qoa.FrameSamples * Qoa.FrameSamples;
        for (; next + Qoa.SliceSamples <= start; next += Qoa.SliceSamples) Unpack();
        if (start > next) Unpack();
        next = start;
    }

    /// <summary>
    /// Fills <paramref name="stereo"/> with pairs of left and right, and gives their number: less only when the sound ended.
    /// </summary>
    public int Read(Span<float> stereo, bool loops)
    {
        var count = stereo.Length / Qoa.Channels;
        for (var done = 0; done < count;)
        {
            if (next >= sound.Length)
            {
                if (!loops || sound.Length == 0) return done;
                Open(sound, sound.LoopStart);
            }

            var used = next % Qoa.SliceSamples;
            if (used == 0) Unpack();
            var taken = Math.Min(Math.Min(Qoa.SliceSamples - used, count - done), sound.Length - next);
            slice.AsSpan(used * Qoa.Channels, taken * Qoa.Channels).CopyTo(stereo[(done * Qoa.Channels)..]);
            done += taken;
            next += taken;
        }

        return count;
    }

    /// <summary>Unpacks the slice that begins with the next sample.</summary>
    private void Unpack()
    {
        var bytes = sound.Bytes.Span;
        if (next % Qoa.FrameSamples == 0) BeginFrame(bytes);
        for (var channel = 0; channel < Qoa.Channels; channel++, nextByte += Qoa.SliceSize)
        {
            Unpack(BinaryPrimitives.ReadUInt64BigEndian(bytes[nextByte..]), ref predictors[channel], slice.AsSpan(channel));
        }
    }

    private void BeginFrame(ReadOnlySpan<byte> bytes)
    {
        nextByte = Qoa.FileHeaderSize + next / Qoa.FrameSamples * Qoa.FrameSize(Qoa.FrameSamples) + Qoa.FrameHeaderSize;
        for (var channel = 0; channel < Qoa.Channels; channel++, nextByte += SamplePredictor.Size)
        {
            predictors[channel] = SamplePredictor.Read(bytes[nextByte..]);
        }
    }

    private static void Unpack(ulong packed, ref SamplePredictor predictor, Span<float> samples)
    {
        var differences = Qoa.DifferencesOf((int)(packed >> 60));
        for (var i = 0; i < Qoa.SliceSamples; i++)
        {
            var difference = differences[(int)(packed >> (57 - 3 * i)) & 7];
            var sample = Math.Clamp(predictor.Guess + difference, short.MinValue, short.MaxValue);
            predictor.Learn(sample, difference);
            samples[i * Qoa.Channels] = sample / Loudest;
        }
    }
}
