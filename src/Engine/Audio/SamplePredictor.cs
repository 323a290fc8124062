using System.Buffers.Binary;

namespace Brenvale.Engine;

/// <summary>Guesses the next sample of a sound from the last four, and learns from how far it was off.</summary>
internal struct SamplePredictor
{
    /// <summary>Bytes that its state takes in a file.</summary>
    public const int Size = 16;

    public const int GuessShift = 13;
    public const int LearningShift = 4;

    private const int Count = 4;

    private (int A, int B, int C, int D) heard;
    private (int A, int B, int C, int D) weights;

    /// <summary>The state at the beginning of a sound: the line through the last two samples goes on.</summary>
    public static SamplePredictor Fresh => new() { weights = (0, 0, -(1 << GuessShift), 1 << (GuessShift + 1)) };

    /// <summary>The last samples, the latest one at the end.</summary>
    public readonly (int A, int B, int C, int D) Heard => heard;

    /// <summary>What each of them counts.</summary>
    public readonly (int A, int B, int C, int D) Weights => weights;

    public readonly int Guess =>
        (heard.A * weights.A + heard.B * weights.B + heard.C * weights.C + heard.D * weights.D) >> GuessShift;

    public static SamplePredictor Read(ReadOnlySpan<byte> bytes) => new()
    {
        heard = ReadFour(bytes),
        weights = ReadFour(bytes[(Count * sizeof(short))..]),
    };

    public readonly void Write(Span<byte> bytes)
    {
        WriteFour(bytes, heard);
        WriteFour(bytes[(Count * sizeof(short))..], weights);
    }

    /// <param name="sample">What the sample turned out to be.</param>
    /// <param name="difference">How far the guess was off, as the file tells it.</param>
    public void Learn(int sample, int difference)
    {
        var change = difference >> LearningShift;
        weights.A += heard.A < 0 ? -change : change;
        weights.B += heard.B < 0 ? -change : change;
        weights.C += heard.C < 0 ? -change : change;
        weights.D += heard.D < 0 ? -change : change;
        heard = (heard.B, heard.C, heard.D, sample);
    }

    private static (int A, int B, int C, int D) ReadFour(ReadOnlySpan<byte> bytes) =>
        (At(bytes, 0), At(bytes, 1), At(bytes, 2), At(bytes, 3));

    private static int At(ReadOnlySpan<byte> bytes, int index) => BinaryPrimitives.ReadInt16BigEndian(bytes[(index * sizeof(short))..]);

    private static void WriteFour(Span<byte> bytes, (int A, int B, int C, int D) values)
    {
        BinaryPrimitives.WriteInt16BigEndian(bytes, (short)values.A);
        BinaryPrimitives.WriteInt16BigEndian(bytes[2..], (short)values.B);
        BinaryPrimitives.WriteInt16BigEndian(bytes[4..], (short)values.C);
        BinaryPrimitives.WriteInt16BigEndian(bytes[6..], (short)values.D);
    }
}
