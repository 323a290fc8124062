using System.Buffers.Binary;

namespace Brenvale.Engine;

/// <summary>A sound as its file holds it; <see cref="SoundReader"/> unpacks it while it plays.</summary>
internal sealed class StoredSound
{
    /// <summary>Samples a second, of every sound in the game.</summary>
    public const int Rate = 48000;

    public static readonly StoredSound Silence = new(default, 0, 0);

    private StoredSound(ReadOnlyMemory<byte> bytes, int length, int loopStart)
    {
        Bytes = bytes;
        Length = length;
        LoopStart = loopStart;
    }

    public ReadOnlyMemory<byte> Bytes { get; }

    /// <summary>In samples.</summary>
    public int Length { get; }

    /// <summary>Where it goes on after its end when it loops.</summary>
    public int LoopStart { get; }

    /// <exception cref="InvalidDataException">The bytes are no whole sound.</exception>
    public static StoredSound Read(ReadOnlyMemory<byte> bytes)
    {
        var file = bytes.Span;
        if (file.Length < Qoa.FileHeaderSize + Qoa.FrameHeaderSize || Number(file) != Qoa.FileMark)
            throw new InvalidDataException("it is no sound");

        var length = Number(file[sizeof(uint)..]);
        var channels = file[Qoa.FileHeaderSize];
        var rate = Number(file[Qoa.FileHeaderSize..]) & 0xFFFFFF;
        if (channels != Qoa.Channels || rate != Rate)
            throw new InvalidDataException($"it has {channels} channels of {rate} samples a second");

        var end = SizeOf(length);
        if (length == 0 || file.Length < end) throw new InvalidDataException("its end is missing");
        var loop = file[(int)end..];
        var loopStart = loop.Length >= 2 * sizeof(uint) && Number(loop) == Qoa.LoopMark ? Number(loop[sizeof(uint)..]) : 0;
        return new StoredSound(bytes, (int)length, loopStart < length ? (int)loopStart : 0);
    }

    /// <summary>The place reached after so many samples when the sound loops.</summary>
    public int Wrap(long position) =>
        position < Length ? (int)Math.Max(position, 0) : Length == 0 ? 0 : LoopStart + (int)((position - LoopStart) % (Length - LoopStart));

    private static long SizeOf(long samples)
    {
        var rest = (int)(samples % Qoa.FrameSamples);
        var last = rest > 0 ? Qoa.FrameSize(rest) : 0;
        return Qoa.FileHeaderSize + samples / Qoa.FrameSamples * Qoa.FrameSize(Qoa.FrameSamples) + last;
    }

    private static uint Number(ReadOnlySpan<byte> bytes) => BinaryPrimitives.ReadUInt32BigEndian(bytes);
}
