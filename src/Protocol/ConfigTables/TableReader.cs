using System.Buffers.Binary;
using System.Text;

namespace Brenvale.Game.ConfigTables;

/// <summary>Reads the cells of a table file one after another; numbers are big-endian.</summary>
public ref struct TableReader(ReadOnlySpan<byte> bytes, int position = 0)
{
    private readonly ReadOnlySpan<byte> bytes = bytes;

    /// <summary>Where the next cell starts.</summary>
    public int Position { get; private set; } = position;

    /// <summary>What was wrong with the first text that could not be read, or null.</summary>
    public string? Problem { get; private set; }

    public short ReadShort() => BinaryPrimitives.ReadInt16BigEndian(Take(sizeof(short)));

    public int ReadInt() => BinaryPrimitives.ReadInt32BigEndian(Take(sizeof(int)));

    public float ReadFloat() => BinaryPrimitives.ReadSingleBigEndian(Take(sizeof(float)));

    /// <summary>A damaged text reads as an empty one, so that the rest of its row may still be of use.</summary>
    public string ReadString()
    {
        if (bytes.Length - Position < sizeof(short)) return Damaged("the file ends before a text");

        // The stored length counts its own two bytes.
        var length = ReadShort() - sizeof(short);
        if (length < 0) return Damaged($"a text has the length {length}", Position);
        if (length > bytes.Length - Position) return Damaged("the file ends inside a text");

        return Encoding.UTF8.GetString(Take(length));
    }

    private ReadOnlySpan<byte> Take(int count)
    {
        var taken = bytes.Slice(Position, count);
        Position += count;
        return taken;
    }

    private string Damaged(string problem, int? next = null)
    {
        Problem ??= "get string ecode error " + problem;
        Position = next ?? bytes.Length;
        return "";
    }
}
