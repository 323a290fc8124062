/*
 * Copies the server's database into a file beside it, and later puts the copied rows back in place
 * of the current ones. Copying, checking and restoring share one connection, because the copy is
 * attached to that connection only. A version number read from it lets Restore skip the work when
 * nothing was written.
 */
using Microsoft.Data.Sqlite;

namespace Brenvale.Server.Tests.Records;

/// <summary>Brings a running server's data back to what it was, so that each request meets the same player.</summary>
internal sealed class ServerBackup : IDisposable
{
    private readonly SqliteConnection data;
    private readonly string restore;
    private long version;

    /// <param name="folder">That of the server.</param>
    public ServerBackup(string folder)
    {
        data = new SqliteConnection($"Data Source={folder}/data/server.db;Pooling=False");
        data.Open();
        var file = $"{folder}/data/backup-{Guid.NewGuid()}.db";
        Run($"VACUUM INTO '{file}'; ATTACH '{file}' AS backup; PRAGMA synchronous = OFF");
        // The statements are built once, from the tables that exist now. A table that is created
        // later is not restored.
        restore = string.Concat(Tables().Select(table =>
            $"DELETE FROM main.{table}; INSERT INTO main.{table} SELECT * FROM backup.{table};"));
        version = Version();
    }

    public void Dispose() => data.Dispose();

    public void Restore()
    {
        // It tells whether the server has written anything since.
        if (Version() == version) return;
        // One transaction keeps the server from seeing tables that are emptied but not yet filled
        // again.
        Run($"BEGIN IMMEDIATE; {restore} COMMIT");
        version = Version();
    }

    /// <summary>
    /// SQLite changes this number for a connection only when another one has committed, so the
    /// restore's own writes do not count as changes.
    /// </summary>
    private long Version()
    {
        using var command = new SqliteCommand("PRAGMA data_version", data);
        return (long)command.ExecuteScalar()!;
    }

    private List<string> Tables()
    {
        const string sql = "SELECT name FROM sqlite_master WHERE type = 'table' AND name NOT LIKE 'sqlite%' AND name <> 'replies'";
        using var command = new SqliteCommand(sql, data);
        using var reader = command.ExecuteReader();
        var tables = new List<string>();
        while (reader.Read()) tables.Add(reader.GetString(0));
        return tables;
    }

    private void Run(string sql)
    {
        using var command = new SqliteCommand(sql, data);
        command.ExecuteNonQuery();
    }
}
