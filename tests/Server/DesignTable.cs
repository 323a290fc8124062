/*
 * Builds a table as a row count of four bytes followed by the rows, each opened by two zero bytes,
 * with numbers in big-endian order.
 */
using System.Buffers.Binary;
using System.Text;

namespace Brenvale.Server.Tests;

/// <summary>Writes design tables in the format of the game's files.</summary>
internal static class DesignTable
{
    /// <summary>The bytes of a table with these rows.</summary>
    internal static byte[] Write(params object[][] rows)
    {
        var file = new List<byte>(Number(rows.Length, 4));
        foreach (var row in rows)
        {
            file.AddRange([0, 0]);
            foreach (var cell in row)
            {
                // A cell that is no text has to be a boxed int, or the cast throws.
                if (cell is not string text)
                {
                    file.AddRange(Number((int)cell, 4));
                    continue;
                }
                // The length counts its own two bytes: "ab" is written as 0, 4, 97, 98.
                file.AddRange(Number(Encoding.UTF8.GetByteCount(text) + 2, 2));
                file.AddRange(Encoding.UTF8.GetBytes(text));
            }
        }
        return [.. file];

        static byte[] Number(int number, int width)
        {
            var bytes = new byte[4];
            BinaryPrimitives.WriteInt32BigEndian(bytes, number);
            return bytes[^width..];
        }
    }
}
