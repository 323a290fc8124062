using System.Buffers.Binary;

namespace Brenvale.Engine;

/// <summary>Packs sounds into the files that the game plays: QOA, which most players know, too.</summary>
public static class SoundFile
{
    public const string Extension = ".qoa";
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
            file.Write(PackFrame(tracks, start, Math.Min(Qoa.FrameSamples, length - start), loopStart, predictors));
        }

        if (loopStart == 0) return file.ToArray();
        WriteNumber(file, Qoa.LoopMark);
        WriteNumber(file, (uint)loopStart);
        return file.ToArray();
    }

    private static byte[] PackFrame(float[][] tracks, int start, int count, int loopStart, SamplePredictor[] predictors)
    {
        var frame = new byte[Qoa.FrameSize(count)];
        var head = (ulong)Qoa.Channels << 56 | (ulong)AudioMixer.Rate << 32 | (ulong)count << 16 | (ushort)frame.Length;
        BinaryPrimitives.WriteUInt64BigEndian(frame, head);
        var place = Qoa.FrameHeaderSize;
        for (var ear = 0; ear < Qoa.Channels; ear++, place += SamplePredictor.Size) predictors[ear].Write(frame.AsSpan(place));

        Span<int> samples = stackalloc int[Qoa.SliceSamples];
        for (var slice = 0; slice < count; slice += Qoa.SliceSamples)
        {
            for (var ear = 0; ear < Qoa.Channels; ear++, place += Qoa.SliceSize)
            {
                for (var i = 0; i < samples.Length; i++) samples[i] = SampleAt(tracks[ear], start + slice + i, loopStart);
                BinaryPrimitives.WriteUInt64BigEndian(frame.AsSpan(place), SlicePacker.Pack(samples, ref predictors[ear]));
            }
        }

        return frame;
    }

    // The last slice reaches beyond the end. Packed with silence there, a loop would tick each time it starts over.
    private static int SampleAt(float[] track, int index, int loopStart)
    {
        if (index >= track.Length && loopStart > 0) index += loopStart - track.Length;
        return index < track.Length ? (int)MathF.Round(Math.Clamp(track[index], -1, 1) * Loudest) : 0;
    }

    private static void WriteNumber(MemoryStream file, uint number)
    {
        Span<byte> bytes = stackalloc byte[sizeof(uint)];
        BinaryPrimitives.WriteUInt32BigEndian(bytes, number);
        file.Write(bytes);
    }
}
