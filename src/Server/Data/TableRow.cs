using System.Buffers.Binary;
using System.Text;

namespace Brenvale.Server;

/// <summary>Reads the columns of a design table one after the other.</summary>
public sealed class TableRow(byte[] file)
{
    private int position;

    /// <summary>Reads a whole number.</summary>
    public int Int() => BinaryPrimitives.ReadInt32BigEndian(Take(4));

    /// <summary>Reads a number with a fraction.</summary>
    public float Float() => BinaryPrimitives.ReadSingleBigEndian(Take(4));

    /// <summary>Reads a text, whose length on file counts its own two bytes.</summary>
    public string Text() => Encoding.UTF8.GetString(Take(BinaryPrimitives.ReadInt16BigEndian(Take(2)) - 2));

    /// <summary>Steps over what stands before the first column.</summary>
    internal void Begin() => Take(2);

    private ReadOnlySpan<byte> Take(int length)
    {
        var bytes = file.AsSpan(position, length);
        position += length;
        return bytes;
    }
}
