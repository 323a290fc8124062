using System.Buffers.Binary;
using System.Globalization;
using System.Text;
using Brenvale.TableGenerator.Schema;

namespace Brenvale.ContentBuilder.Tables;

/// <summary>Writes a checked sheet in the form in which the game reads tables: big-endian, without any names.</summary>
internal static class TableWriter
{
    /// <summary>The length in front of a text is a signed 16-bit number that counts its own two bytes.</summary>
    public const int LongestText = short.MaxValue - sizeof(short);

    public static byte[] Write(Sheet sheet)
    {
        var file = new MemoryStream();
        WriteInt(file, sheet.Rows.Count);
        foreach (var row in sheet.Rows)
        {
            WriteShort(file, 0); // the row header, which no reader looks at
            for (var i = 0; i < row.Cells.Count; i++) WriteCell(file, sheet.Table.Columns[i].Type, row.Cells[i]);
        }

        return file.ToArray();
    }

    private static void WriteCell(Stream file, ColumnType type, string cell)
    {
        switch (type)
        {
            case ColumnType.Int:
                WriteInt(file, cell.Length == 0 ? 0 : int.Parse(cell, CultureInfo.InvariantCulture));
                break;
            case ColumnType.Float:
                WriteInt(file, BitConverter.SingleToInt32Bits(cell.Length == 0 ? 0 : float.Parse(cell, CultureInfo.InvariantCulture)));
                break;
            default:
                var text = Encoding.UTF8.GetBytes(cell);
                WriteShort(file, (short)(text.Length + sizeof(short)));
                file.Write(text);
                break;
        }
    }

    private static void WriteInt(Stream file, int value)
    {
        Span<byte> bytes = stackalloc byte[sizeof(int)];
        BinaryPrimitives.WriteInt32BigEndian(bytes, value);
        file.Write(bytes);
    }

    private static void WriteShort(Stream file, short value)
    {
        Span<byte> bytes = stackalloc byte[sizeof(short)];
        BinaryPrimitives.WriteInt16BigEndian(bytes, value);
        file.Write(bytes);
    }
}
