using System.IO.Compression;
using System.Runtime.InteropServices;

namespace Brenvale.Engine;

/// <summary>
/// Compresses vertices and indices. Neighbours in a mesh are alike, so each byte is stored as its difference from the same byte of
/// the element before, all first bytes first. Positions are rounded to a grid far finer than a pixel.
/// </summary>
internal static class MeshPacking
{
    private const int VertexSize = 28;
    private const int WordsOfVertex = VertexSize / sizeof(int);
    private const float StepsPerUnit = 16384;
    private const int Quality = 4;
    private const int Window = 22;

    public static void WriteVertices(BinaryWriter writer, ReadOnlySpan<byte> vertices)
    {
        var bytes = vertices.ToArray();
        var words = MemoryMarshal.Cast<byte, int>(bytes.AsSpan());
        for (var i = 0; i < words.Length; i += WordsOfVertex)
        {
            foreach (ref var word in words.Slice(i, 3)) word = (int)MathF.Round(BitConverter.Int32BitsToSingle(word) * StepsPerUnit);
        }

        Write(writer, bytes, VertexSize);
    }

    public static byte[] ReadVertices(BinaryReader reader)
    {
        var bytes = Read(reader, VertexSize);
        var words = MemoryMarshal.Cast<byte, int>(bytes.AsSpan());
        for (var i = 0; i < words.Length; i += WordsOfVertex)
        {
            foreach (ref var word in words.Slice(i, 3)) word = BitConverter.SingleToInt32Bits(word / StepsPerUnit);
        }

        return bytes;
    }

    public static void WriteIndices(BinaryWriter writer, ReadOnlySpan<byte> indices) => Write(writer, indices, sizeof(ushort));

    public static byte[] ReadIndices(BinaryReader reader) => Read(reader, sizeof(ushort));

    private static void Write(BinaryWriter writer, ReadOnlySpan<byte> bytes, int stride)
    {
        var differences = new byte[bytes.Length];
        for (int column = 0, next = 0; column < stride; column++)
        {
            for (var i = column; i < bytes.Length; i += stride)
                differences[next++] = (byte)(bytes[i] - (i < stride ? 0 : bytes[i - stride]));
        }

        var packed = new byte[BrotliEncoder.GetMaxCompressedLength(bytes.Length)];
        BrotliEncoder.TryCompress(differences, packed, out var length, Quality, Window);
        writer.Write(bytes.Length / stride);
        writer.Write(length);
        writer.Write(packed, 0, length);
    }

    private static byte[] Read(BinaryReader reader, int stride)
    {
        var differences = new byte[checked(reader.ReadInt32() * stride)];
        var packed = reader.ReadBytes(Math.Max(reader.ReadInt32(), 0));
        if (!BrotliDecoder.TryDecompress(packed, differences, out var length) || length != differences.Length)
            throw new InvalidDataException("a mesh is damaged");

        var bytes = new byte[length];
        for (int column = 0, next = 0; column < stride; column++)
        {
            byte value = 0;
            for (var i = column; i < length; i += stride) bytes[i] = value += differences[next++];
        }

        return bytes;
    }
}
