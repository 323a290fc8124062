using System.Collections.Concurrent;
using System.Diagnostics;
using Brenvale.Storage;
using Microsoft.Data.Sqlite;

namespace Brenvale.Engine;

/// <summary>The settings on the disk, with a last good copy. One thread of its own writes; each batch is one transaction.</summary>
internal sealed class SettingsFile : IDisposable
{
    private static readonly TimeSpan backupInterval = TimeSpan.FromMinutes(2);

    private readonly BlockingCollection<(Dictionary<string, string?> Changes, bool IsSynced, TaskCompletionSource Done)> batches = [];
    private readonly LogBuffer log;
    private readonly DatabaseFiles files;
    private readonly SqliteConnection connection;
    private readonly Thread writer;
    private readonly Stopwatch sinceBackup = Stopwatch.StartNew();
    private bool isForgotten;
    private bool isBackupStale;

    public SettingsFile(string folder, LogBuffer log)
    {
        this.log = log;
        files = new DatabaseFiles(folder, "settings", log.Error);
        connection = Open();
        writer = new Thread(WriteBatches) { IsBackground = true, Name = "settings" };
    }

    public List<KeyValuePair<string, string>> Read()
    {
        var values = connection.Rows(
            "SELECT key, value FROM settings", row => new KeyValuePair<string, string>(row.GetString(0), row.GetString(1)));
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
        if (isBackupStale) BackUp();
        files.Close(connection);
        batches.Dispose();
    }

    private SqliteConnection Open()
    {
        try
        {
            files.Recover();
            return Open(files.Main);
        }
        catch (Exception error) when (error is SqliteException or IOException or UnauthorizedAccessException)
        {
            // On a full disk, say, the file is as good as ever: the next run may read it again.
            log.Error($"Settings can't be opened; this run forgets its own: {error.Message}");
            isForgotten = true;
            return Open(":memory:");
        }
    }

    private static SqliteConnection Open(string place)
    {
        var opened = DatabaseFiles.Connect(place);
        try
        {
            opened.Open();
            opened.Scalar("PRAGMA journal_mode=WAL");
            opened.Scalar("PRAGMA synchronous=FULL");
            DatabaseChecksum.Clear(opened);
            opened.Scalar("CREATE TABLE IF NOT EXISTS settings (key TEXT PRIMARY KEY, value TEXT NOT NULL)");
            return opened;
        }
        catch
        {
            opened.Dispose();
            throw;
        }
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
                connection.Scalar(isSynced ? "PRAGMA synchronous=FULL" : "PRAGMA synchronous=NORMAL");
                Store(unwritten);
                unwritten.Clear();

                // The last good copy still has what this run could not read.
                isBackupStale = !isForgotten;
            }
            catch (SqliteException error)
            {
                log.Error($"Settings could not be written: {error.Message}");
            }

            done.SetResult();
            if (isBackupStale && sinceBackup.Elapsed >= backupInterval) BackUp();
        }
    }

    private void BackUp()
    {
        files.BackUp(connection);
        isBackupStale = false;
        sinceBackup.Restart();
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
