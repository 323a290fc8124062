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
    private const int Quality = 7;
    private const int Window = 24;
    private const string Damage = "a mesh is damaged";

    /// <summary>Positions are rounded to a grid that is far finer than a pixel.</summary>
    private const float StepsPerUnit = 4096;

    public static Vector3 ToGrid(Vector3 place) => Vector3.Round(place * StepsPerUnit) / StepsPerUnit;

    public static void Write(BinaryWriter writer, IReadOnlyList<MeshBytes> meshes)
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

    /// <param name="reportDamage">Is told when unpacked bytes prove to be damaged. Nothing is seen of the meshes then.</param>
    /// <exception cref="InvalidDataException">The lengths are wrong.</exception>
    public static MeshData Read(BinaryReader reader, Action<string> reportDamage)
    {
        var lengths = new (int Vertices, int Indices)[reader.ReadInt32()];
        for (var i = 0; i < lengths.Length; i++) lengths[i] = (reader.ReadInt32(), reader.ReadInt32());
        var vertices = ReadBlock(reader, VertexSize, lengths.Select(length => length.Vertices));
        var indices = ReadBlock(reader, sizeof(ushort), lengths.Select(length => length.Indices));
        return new MeshData(lengths.Length, () => Unpack(vertices, indices, reportDamage));
    }

    private static PackedBlock ReadBlock(BinaryReader reader, int stride, IEnumerable<int> lengths)
    {
        var size = checked(reader.ReadInt32() * stride);
        var block = new PackedBlock(stride, size, [.. lengths], new byte[reader.ReadInt32()]);
        if (block.Lengths.Any(length => length < 0 || length % stride != 0) || block.Lengths.Sum() != size)
            throw new InvalidDataException(Damage);
        reader.ReadExactly(block.Bytes);
        return block;
    }

    private static MeshBytes[] Unpack(PackedBlock vertices, PackedBlock indices, Action<string> reportDamage)
    {
        if (Decompress(vertices) is { } corners && Decompress(indices) is { } triangles)
        {
            foreach (var mesh in corners) UnpackVertices(mesh.Span);
            foreach (var mesh in triangles) UnpackIndices(mesh.Span);
            return [.. corners.Zip(triangles, (own, numbers) => new MeshBytes(own, numbers))];
        }

        reportDamage(Damage);
        return [.. vertices.Lengths.Zip(indices.Lengths, (own, numbers) => new MeshBytes(new byte[own], new byte[numbers]))];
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

    /// <summary>The bytes of each mesh; null when they are damaged.</summary>
    private static Memory<byte>[]? Decompress(PackedBlock block)
    {
        var columns = new byte[block.Size];
        if (!BrotliDecoder.TryDecompress(block.Bytes, columns, out var length) || length != block.Size) return null;
        var bytes = new byte[length];
        for (int column = 0, next = 0; column < block.Stride; column++)
        {
            for (var i = column; i < length; i += block.Stride) bytes[i] = columns[next++];
        }

        var start = 0;
        return Array.ConvertAll(block.Lengths, own => bytes.AsMemory((start += own) - own, own));
    }

    /// <summary>Compressed bytes of all meshes.</summary>
    /// <param name="Stride">The bytes of an element.</param>
    /// <param name="Size">The length of all bytes after unpacking.</param>
    /// <param name="Lengths">Those of each mesh.</param>
    private sealed record PackedBlock(int Stride, int Size, int[] Lengths, byte[] Bytes);
}
