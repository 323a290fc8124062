/*
 * Builds the bytes of a table file through chained calls, with numbers in big-endian order, for
 * tests that need exact control over counts and lengths.
 */
using System.Buffers.Binary;
using System.Text;

namespace Brenvale.Game.Tests.ConfigTables;

/// <summary>Writes a table file byte by byte, right or wrong.</summary>
internal sealed class TableBytes
{
    private readonly List<byte> bytes = [];

    public TableBytes Int(int value) => Add(4, span => BinaryPrimitives.WriteInt32BigEndian(span, value));

    /// <summary>
    /// The cast keeps the low 16 bits, so the length of a very long text would wrap.
    /// </summary>
    public TableBytes Short(int value) => Add(2, span => BinaryPrimitives.WriteInt16BigEndian(span, (short)value));

    public TableBytes Text(string text)
    {
        var encoded = Encoding.UTF8.GetBytes(text);
        // The length counts its own two bytes: "first" is written as 7 and then 5 bytes, an empty
        // text as 2.
        Short(encoded.Length + 2);
        bytes.AddRange(encoded);
        return this;
    }

    /// <summary>A row of an id and a text.</summary>
    public TableBytes Row(int id, string text) => Short(77).Int(id).Text(text);

    public byte[] ToArray() => [.. bytes];

    private TableBytes Add(int size, SpanAction write)
    {
        Span<byte> added = stackalloc byte[size];
        write(added);
        bytes.AddRange(added);
        return this;
    }

    private delegate void SpanAction(Span<byte> span);
}
