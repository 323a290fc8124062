using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Brenvale.Engine;

/// <summary>The checksum CRC-32C, which processors work out fast enough to check a bundle whenever it is opened.</summary>
public static class Crc32
{
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static uint Of(ReadOnlySpan<byte> bytes)
    {
        var sum = uint.MaxValue;
        var words = MemoryMarshal.Cast<byte, ulong>(bytes);
        foreach (var word in words) sum = BitOperations.Crc32C(sum, word);
        foreach (var value in bytes[(words.Length * sizeof(ulong))..]) sum = BitOperations.Crc32C(sum, value);
        return ~sum;
    }
}
