using System.Globalization;
using System.Numerics;
using Microsoft.Data.Sqlite;

namespace Brenvale.Storage;

/// <summary>
/// A checksum of all stored values, which SQLite's own check does not look at. It stands in the file's header while nobody writes to
/// the file; one that is in use, or was when its server was killed, has none.
/// </summary>
internal static class DatabaseChecksum
{
    private const long None = 0;

    // SQL doesn't know the minus signs of all languages.
    public static void Write(SqliteConnection connection) =>
        connection.Scalar(string.Create(CultureInfo.InvariantCulture, $"PRAGMA user_version = {Compute(connection)}"));

    public static void Clear(SqliteConnection connection) => connection.Scalar($"PRAGMA user_version = {None}");

    public static bool Matches(SqliteConnection connection) =>
        connection.Scalar("PRAGMA user_version") is long stored && (stored == None || stored == Compute(connection));

    // Saved games depend on this formula. The order of the rows does not count, and the result is never None.
    private static int Compute(SqliteConnection connection)
    {
        var tables = connection.Rows("SELECT name FROM sqlite_schema WHERE type = 'table'", row => row.GetString(0));
        var rows = tables.Append("sqlite_schema").SelectMany(table => connection.Rows($"SELECT * FROM {Quote(table)}", OfRow));
        return (int)rows.Aggregate(0u, (sum, row) => sum + row) | 1;
    }

    private static string Quote(string name) => $"\"{name.Replace("\"", "\"\"")}\"";

    private static uint OfRow(SqliteDataReader row)
    {
        var sum = uint.MaxValue;
        for (var column = 0; column < row.FieldCount; column++)
        {
            var bytes = row.IsDBNull(column) ? null : row.GetFieldValue<byte[]>(column);
            sum = BitOperations.Crc32C(sum, (uint)(bytes?.Length ?? -1));
            foreach (var value in bytes ?? []) sum = BitOperations.Crc32C(sum, value);
        }

        return sum;
    }
}
