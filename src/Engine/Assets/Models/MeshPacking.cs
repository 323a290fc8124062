using System.IO.Compression;
using System.Runtime.InteropServices;

namespace Brenvale.Engine;

/// <summary>
/// Compresses vertices and indices. Neighbours in a mesh are alike, so each byte of a vertex is stored as its difference from the same
/// byte of the one before, all first bytes first. Positions are rounded to a grid far finer than a pixel. An index is stored as its
/// distance from the greatest one before, which is 0 for each new vertex where vertices stand in the order of their first use.
/// </summary>
internal static class MeshPacking
{
    private const int VertexSize = 28;
    private const int WordsOfVertex = VertexSize / sizeof(int);
    private const float StepsPerUnit = 16384;
    private const int Quality = 5;
    private const int Window = 22;

    public static void WriteVertices(BinaryWriter writer, ReadOnlySpan<byte> vertices)
    {
        var bytes = vertices.ToArray();
        var words = MemoryMarshal.Cast<byte, int>(bytes.AsSpan());
        for (var i = 0; i < words.Length; i += WordsOfVertex)
        {
            foreach (ref var word in words.Slice(i, 3)) word = (int)MathF.Round(BitConverter.Int32BitsToSingle(word) * StepsPerUnit);
        }

        for (var i = bytes.Length - 1; i >= VertexSize; i--) bytes[i] -= bytes[i - VertexSize];
        Write(writer, bytes, VertexSize);
    }

    public static byte[] ReadVertices(BinaryReader reader)
    {
        var bytes = Read(reader, VertexSize);
        for (var i = VertexSize; i < bytes.Length; i++) bytes[i] += bytes[i - VertexSize];
        var words = MemoryMarshal.Cast<byte, int>(bytes.AsSpan());
        for (var i = 0; i < words.Length; i += WordsOfVertex)
        {
            foreach (ref var word in words.Slice(i, 3)) word = BitConverter.SingleToInt32Bits(word / StepsPerUnit);
        }

        return bytes;
    }

    public static void WriteIndices(BinaryWriter writer, ReadOnlySpan<byte> indices)
    {
        var bytes = indices.ToArray();
        var next = 0;
        foreach (ref var index in MemoryMarshal.Cast<byte, ushort>(bytes.AsSpan()))
        {
            var distance = (ushort)(next - index);
            (next, index) = (Math.Max(next, index + 1), distance);
        }

        Write(writer, bytes, sizeof(ushort));
    }

    public static byte[] ReadIndices(BinaryReader reader)
    {
        var bytes = Read(reader, sizeof(ushort));
        var next = 0;
        foreach (ref var index in MemoryMarshal.Cast<byte, ushort>(bytes.AsSpan()))
        {
            index = (ushort)(next - index);
            next = Math.Max(next, index + 1);
        }

        return bytes;
    }

    /// <summary>Writes the first bytes of all elements, then their second bytes, and so on.</summary>
    private static void Write(BinaryWriter writer, ReadOnlySpan<byte> bytes, int stride)
    {
        var columns = new byte[bytes.Length];
        for (int column = 0, next = 0; column < stride; column++)
        {
            for (var i = column; i < bytes.Length; i += stride) columns[next++] = bytes[i];
        }

        var packed = new byte[BrotliEncoder.GetMaxCompressedLength(bytes.Length)];
        BrotliEncoder.TryCompress(columns, packed, out var length, Quality, Window);
        writer.Write(bytes.Length / stride);
        writer.Write(length);
        writer.Write(packed, 0, length);
    }

    private static byte[] Read(BinaryReader reader, int stride)
    {
        var columns = new byte[checked(reader.ReadInt32() * stride)];
        var packed = reader.ReadBytes(Math.Max(reader.ReadInt32(), 0));
        if (!BrotliDecoder.TryDecompress(packed, columns, out var length) || length != columns.Length)
            throw new InvalidDataException("a mesh is damaged");

        var bytes = new byte[length];
        for (int column = 0, next = 0; column < stride; column++)
        {
            for (var i = column; i < length; i += stride) bytes[i] = columns[next++];
        }

        return bytes;
    }
}
