/*
 * Runs SQL text as it stands on a connection that the caller has opened, and disposes command and
 * reader before returning.
 */
using Microsoft.Data.Sqlite;

namespace Brenvale.Storage;

/// <summary>Statements without parameters, for checking and copying database files.</summary>
internal static class SqliteQueries
{
    public static object? Scalar(this SqliteConnection connection, string sql)
    {
        using var command = new SqliteCommand(sql, connection);
        // Null if the statement returns no row, but DBNull if the first column of its first row is
        // NULL.
        return command.ExecuteScalar();
    }

    public static List<T> Rows<T>(this SqliteConnection connection, string sql, Func<SqliteDataReader, T> read)
    {
        using var command = new SqliteCommand(sql, connection);
        using var reader = command.ExecuteReader();
        var rows = new List<T>();
        while (reader.Read()) rows.Add(read(reader));
        return rows;
    }
}
