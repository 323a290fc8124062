using System.Collections.Concurrent;
using Microsoft.Data.Sqlite;

namespace Brenvale.Engine;

/// <summary>The settings on the disk. One thread of its own writes; each batch is one transaction.</summary>
internal sealed class SettingsFile : IDisposable
{
    private const int Damaged = 11;
    private const int NoDatabase = 26;
    private readonly BlockingCollection<(Dictionary<string, string?> Changes, bool IsSynced, TaskCompletionSource Done)> batches = [];
    private readonly string path;
    private readonly LogBuffer log;
    private readonly Thread writer;
    private SqliteConnection connection;

    public SettingsFile(string path, LogBuffer log)
    {
        (this.path, this.log) = (path, log);
        connection = OpenOrReplace();
        writer = new Thread(WriteBatches) { IsBackground = true, Name = "settings" };
    }

    public List<KeyValuePair<string, string>> Read()
    {
        var values = new List<KeyValuePair<string, string>>();
        try
        {
            ReadRows(values);
        }
        catch (SqliteException error)
        {
            // What was read before the damage is kept, in a fresh file.
            log.Error($"Settings are damaged; {values.Count} values were saved: {error.Message}");
            connection.Dispose();
            SetAside();
            connection = Open(path);
            Store(values.ToDictionary(pair => pair.Key, pair => (string?)pair.Value));
        }

        writer.Start();
        return values;
    }

    /// <summary>The task ends when this batch and all earlier ones have been written, or have failed.</summary>
    /// <param name="isSynced">Also waits for the disk itself, so that the batch survives a power cut.</param>
    public Task Write(Dictionary<string, string?> changes, bool isSynced)
    {
        var done = new TaskCompletionSource();
        batches.Add((changes, isSynced, done));
        return done.Task;
    }

    public void Dispose()
    {
        batches.CompleteAdding();
        if (writer.IsAlive) writer.Join();
        connection.Dispose();
        batches.Dispose();
    }

    private SqliteConnection OpenOrReplace()
    {
        try
        {
            return Open(path);
        }
        catch (SqliteException error) when (error.SqliteErrorCode is Damaged or NoDatabase)
        {
            log.Error($"Settings can't be read and start afresh: {error.Message}");
            SetAside();
            return Open(path);
        }
        catch (SqliteException error)
        {
            // On a full disk, say, the file is as good as ever: the next run may read it again.
            log.Error($"Settings can't be opened; this run forgets its own: {error.Message}");
            return Open(":memory:");
        }
    }

    private static SqliteConnection Open(string place)
    {
        var opened = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = place, Pooling = false }.ToString());
        try
        {
            opened.Open();
            using var command = opened.CreateCommand();
            command.CommandText =
                "PRAGMA journal_mode=WAL; PRAGMA synchronous=FULL; "
                + "CREATE TABLE IF NOT EXISTS settings (key TEXT PRIMARY KEY, value TEXT NOT NULL)";
            command.ExecuteNonQuery();
            return opened;
        }
        catch
        {
            opened.Dispose();
            throw;
        }
    }

    private void ReadRows(List<KeyValuePair<string, string>> values)
    {
        using var command = connection.CreateCommand();
        command.CommandText = "SELECT key, value FROM settings";
        using var rows = command.ExecuteReader();
        while (rows.Read()) values.Add(new(rows.GetString(0), rows.GetString(1)));
    }

    private void SetAside()
    {
        File.Move(path, path + ".damaged", overwrite: true);
        File.Delete(path + "-wal");
        File.Delete(path + "-shm");
    }

    private void WriteBatches()
    {
        // What could not be written, on a full disk perhaps, goes along with the next batch.
        var unwritten = new Dictionary<string, string?>();
        foreach (var (changes, isSynced, done) in batches.GetConsumingEnumerable())
        {
            foreach (var (key, value) in changes) unwritten[key] = value;
            try
            {
                SetSyncing(isSynced);
                Store(unwritten);
                unwritten.Clear();
            }
            catch (SqliteException error)
            {
                log.Error($"Settings could not be written: {error.Message}");
            }

            done.SetResult();
        }
    }

    private void SetSyncing(bool isSynced)
    {
        using var command = connection.CreateCommand();
        command.CommandText = isSynced ? "PRAGMA synchronous=FULL" : "PRAGMA synchronous=NORMAL";
        command.ExecuteNonQuery();
    }

    private void Store(Dictionary<string, string?> changes)
    {
        using var transaction = connection.BeginTransaction();
        using var set = connection.CreateCommand();
        using var delete = connection.CreateCommand();
        set.CommandText = "INSERT INTO settings VALUES ($key, $value) ON CONFLICT (key) DO UPDATE SET value = $value";
        delete.CommandText = "DELETE FROM settings WHERE key = $key";
        foreach (var (key, value) in changes)
        {
            var command = value is null ? delete : set;
            command.Transaction = transaction;
            command.Parameters.Clear();
            command.Parameters.AddWithValue("$key", key);
            if (value is not null) command.Parameters.AddWithValue("$value", value);
            command.ExecuteNonQuery();
        }

        transaction.Commit();
    }
}
