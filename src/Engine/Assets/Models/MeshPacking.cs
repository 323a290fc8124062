using System.IO.Compression;
using System.Numerics;
using System.Runtime.InteropServices;

namespace Brenvale.Engine;

/// <summary>
/// Compresses the vertices and indices of all meshes of a file together, so that a mesh that repeats a part of another one, even at
/// another place, takes hardly any space. Neighbours in a mesh are alike, so a vertex is stored as its difference from the one before,
/// all first bytes first. An index is stored as its distance from the greatest one before, which is 0 for each new vertex where
/// vertices stand in the order of their first use.
/// </summary>
internal static class MeshPacking
{
    private const int VertexSize = 28;
    private const int WordsOfVertex = VertexSize / sizeof(int);
    private const int WordsOfPosition = 3;
    private const int Quality = 9;
    private const int Window = 24;

    /// <summary>Positions are rounded to a grid that is far finer than a pixel.</summary>
    private const float StepsPerUnit = 4096;

    public static Vector3 ToGrid(Vector3 place) => Vector3.Round(place * StepsPerUnit) / StepsPerUnit;

    public static void Write(BinaryWriter writer, IReadOnlyCollection<ModelFile.MeshEntry> meshes)
    {
        var (vertices, indices) = (new MemoryStream(), new MemoryStream());
        writer.Write(meshes.Count);
        foreach (var mesh in meshes)
        {
            writer.Write(mesh.Vertices.Length);
            writer.Write(mesh.Indices.Length);
            vertices.Write(PackVertices(mesh.Vertices.ToArray()));
            indices.Write(PackIndices(mesh.Indices.ToArray()));
        }

        Compress(writer, vertices.ToArray(), VertexSize);
        Compress(writer, indices.ToArray(), sizeof(ushort));
    }

    /// <exception cref="InvalidDataException">The bytes are damaged.</exception>
    public static List<(ReadOnlyMemory<byte> Vertices, ReadOnlyMemory<byte> Indices)> Read(BinaryReader reader)
    {
        var lengths = new (int Vertices, int Indices)[reader.ReadInt32()];
        for (var i = 0; i < lengths.Length; i++) lengths[i] = (reader.ReadInt32(), reader.ReadInt32());
        var vertices = Divide(Decompress(reader, VertexSize), VertexSize, lengths.Select(length => length.Vertices));
        var indices = Divide(Decompress(reader, sizeof(ushort)), sizeof(ushort), lengths.Select(length => length.Indices));
        foreach (var mesh in vertices) UnpackVertices(mesh.Span);
        foreach (var mesh in indices) UnpackIndices(mesh.Span);
        return [.. vertices.Zip(indices, (corners, triangles) => ((ReadOnlyMemory<byte>)corners, (ReadOnlyMemory<byte>)triangles))];
    }

    private static List<Memory<byte>> Divide(byte[] whole, int stride, IEnumerable<int> lengths)
    {
        var (parts, start) = (new List<Memory<byte>>(), 0);
        foreach (var length in lengths)
        {
            if (length < 0 || length % stride != 0 || length > whole.Length - start) throw Damaged();
            parts.Add(whole.AsMemory(start, length));
            start += length;
        }

        return parts;
    }

    private static byte[] PackVertices(byte[] bytes)
    {
        var words = MemoryMarshal.Cast<byte, int>(bytes.AsSpan());
        Span<int> last = stackalloc int[WordsOfPosition];
        for (var i = 0; i < words.Length; i += WordsOfVertex)
        {
            for (var axis = 0; axis < WordsOfPosition; axis++)
            {
                ref var word = ref words[i + axis];
                var step = (int)MathF.Round(BitConverter.Int32BitsToSingle(word) * StepsPerUnit);
                var distance = step - last[axis];
                last[axis] = step;

                // The sign goes into the lowest bit, which leaves the upper bytes of short distances 0.
                word = distance << 1 ^ distance >> 31;
            }
        }

        for (var i = bytes.Length - 1; i >= VertexSize; i--)
        {
            if (!IsOfPosition(i)) bytes[i] -= bytes[i - VertexSize];
        }

        return bytes;
    }

    private static void UnpackVertices(Span<byte> bytes)
    {
        for (var i = VertexSize; i < bytes.Length; i++)
        {
            if (!IsOfPosition(i)) bytes[i] += bytes[i - VertexSize];
        }

        var words = MemoryMarshal.Cast<byte, int>(bytes);
        Span<int> last = stackalloc int[WordsOfPosition];
        for (var i = 0; i < words.Length; i += WordsOfVertex)
        {
            for (var axis = 0; axis < WordsOfPosition; axis++)
            {
                ref var word = ref words[i + axis];
                last[axis] += word >>> 1 ^ -(word & 1);
                word = BitConverter.SingleToInt32Bits(last[axis] / StepsPerUnit);
            }
        }
    }

    private static bool IsOfPosition(int index) => index % VertexSize < WordsOfPosition * sizeof(int);

    private static byte[] PackIndices(byte[] bytes)
    {
        var next = 0;
        foreach (ref var index in MemoryMarshal.Cast<byte, ushort>(bytes.AsSpan()))
        {
            var distance = (ushort)(next - index);
            (next, index) = (Math.Max(next, index + 1), distance);
        }

        return bytes;
    }

    private static void UnpackIndices(Span<byte> bytes)
    {
        var next = 0;
        foreach (ref var index in MemoryMarshal.Cast<byte, ushort>(bytes))
        {
            index = (ushort)(next - index);
            next = Math.Max(next, index + 1);
        }
    }

    /// <summary>Writes the first bytes of all elements, then their second bytes, and so on.</summary>
    private static void Compress(BinaryWriter writer, byte[] bytes, int stride)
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

    private static byte[] Decompress(BinaryReader reader, int stride)
    {
        var columns = new byte[checked(reader.ReadInt32() * stride)];
        var packed = reader.ReadBytes(Math.Max(reader.ReadInt32(), 0));
        if (!BrotliDecoder.TryDecompress(packed, columns, out var length) || length != columns.Length) throw Damaged();
        var bytes = new byte[length];
        for (int column = 0, next = 0; column < stride; column++)
        {
            for (var i = column; i < length; i += stride) bytes[i] = columns[next++];
        }

        return bytes;
    }

    private static InvalidDataException Damaged() => new("a mesh is damaged");
}
