using System.Buffers.Binary;

namespace Brenvale.Engine;

/// <summary>Unpacks a stored sound from any place on, a few samples at a time: long music needs no more memory than a click.</summary>
internal sealed class SoundReader
{
    private const int Ears = 2;
    private const float Loudest = 32768;
    private readonly float[] slice = new float[Qoa.SliceSamples * Ears];
    private readonly SamplePredictor[] predictors = new SamplePredictor[Ears];
    private StoredSound sound = StoredSound.Silence;
    private int nextByte;

    /// <summary>The sample that comes next.</summary>
    public int Position { get; private set; }

    public void Open(StoredSound stored, int position)
    {
        sound = stored;
        Position = position / Qoa.FrameSamples * Qoa.FrameSamples;
        for (; Position + Qoa.SliceSamples <= position; Position += Qoa.SliceSamples) Unpack();
        if (position > Position) Unpack();
        Position = position;
    }

    /// <summary>Fills <paramref name="stereo"/> with pairs of left and right, and gives their number: less only when the sound ended.</summary>
    public int Read(Span<float> stereo, bool loops)
    {
        var count = stereo.Length / Ears;
        for (var done = 0; done < count;)
        {
            if (Position >= sound.Length)
            {
                if (!loops || sound.Length == 0) return done;
                Open(sound, sound.LoopStart);
            }

            var used = Position % Qoa.SliceSamples;
            if (used == 0) Unpack();
            var taken = Math.Min(Math.Min(Qoa.SliceSamples - used, count - done), sound.Length - Position);
            slice.AsSpan(used * Ears, taken * Ears).CopyTo(stereo[(done * Ears)..]);
            done += taken;
            Position += taken;
        }

        return count;
    }

    /// <summary>Unpacks the slice that begins at the position.</summary>
    private void Unpack()
    {
        var bytes = sound.Bytes.Span;
        if (Position % Qoa.FrameSamples == 0) BeginFrame(bytes);
        for (var channel = 0; channel < sound.Channels; channel++, nextByte += Qoa.SliceSize)
        {
            Unpack(BinaryPrimitives.ReadUInt64BigEndian(bytes[nextByte..]), ref predictors[channel], slice.AsSpan(channel));
        }

        if (sound.Channels == Ears) return;
        for (var i = 0; i < slice.Length; i += Ears) slice[i + 1] = slice[i];
    }

    private void BeginFrame(ReadOnlySpan<byte> bytes)
    {
        nextByte = Qoa.FileHeaderSize + Position / Qoa.FrameSamples * Qoa.FrameSize(sound.Channels, Qoa.FrameSamples) + Qoa.FrameHeaderSize;
        for (var channel = 0; channel < sound.Channels; channel++, nextByte += SamplePredictor.Size) predictors[channel] = SamplePredictor.Read(bytes[nextByte..]);
    }

    private static void Unpack(ulong packed, ref SamplePredictor predictor, Span<float> samples)
    {
        var differences = Qoa.DifferencesOf((int)(packed >> 60));
        for (var i = 0; i < Qoa.SliceSamples; i++)
        {
            var difference = differences[(int)(packed >> (57 - 3 * i)) & 7];
            var sample = Math.Clamp(predictor.Guess + difference, short.MinValue, short.MaxValue);
            predictor.Learn(sample, difference);
            samples[i * Ears] = sample / Loudest;
        }
    }
}
