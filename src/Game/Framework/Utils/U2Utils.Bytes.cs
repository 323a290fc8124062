/*
 * Converts whole arrays by viewing their memory as another type and copying it, and reads single
 * numbers out of a byte array at a running offset. Whole checks the length for the first kind,
 * Next cuts the slice for the second.
 */
using System.Buffers.Binary;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Brenvale.Game.Framework;

/// <summary>Numbers and texts as little-endian bytes.</summary>
public static partial class U2Utils
{
    /// <summary>Two bytes a character.</summary>
    public static byte[] StringToBytes(string str) => MemoryMarshal.AsBytes(str.AsSpan()).ToArray();

    public static string BytesToString(byte[] bytes) => new(Whole<char>(bytes));

    public static byte[] ToBytes(float[] arr) => MemoryMarshal.AsBytes(arr.AsSpan()).ToArray();

    /// <summary>
    /// The span looks into the list's own storage, so it must be copied before the list changes.
    /// </summary>
    public static byte[] ToBytes(List<float> floatList) => MemoryMarshal.AsBytes(CollectionsMarshal.AsSpan(floatList)).ToArray();

    public static float[] FromBytes(byte[] bytes) => Whole<float>(bytes).ToArray();

    /// <summary>Reads a number and advances the offset.</summary>
    public static int BytesToInt(byte[] bytes, ref int offset) =>
        BinaryPrimitives.ReadInt32LittleEndian(Next(bytes, sizeof(int), ref offset));

    /// <summary>Reads a number and advances the offset.</summary>
    public static short BytesToShort(byte[] bytes, ref int offset) =>
        BinaryPrimitives.ReadInt16LittleEndian(Next(bytes, sizeof(short), ref offset));

    private static ReadOnlySpan<byte> Next(byte[] bytes, int length, ref int offset)
    {
        // Throws when too few bytes are left, before the offset has moved.
        var next = bytes.AsSpan(offset, length);
        offset += length;
        return next;
    }

    private static ReadOnlySpan<T> Whole<T>(byte[] bytes)
        where T : unmanaged
    {
        var values = MemoryMarshal.Cast<byte, T>(bytes);
        // Cast drops an incomplete last value: 10 bytes read as floats give 2 values, and 8 is not
        // 10, so this throws.
        return values.Length * Unsafe.SizeOf<T>() == bytes.Length ? values : throw new ArgumentOutOfRangeException(nameof(bytes));
    }
}
