using System.Diagnostics;
using Brenvale.Storage;
using Microsoft.Data.Sqlite;

namespace Brenvale.Server;

/// <summary>
/// The server's data in one SQLite file. The values in a statement's braces always travel as parameters:
/// <c>data.Change($"UPDATE goods SET count = {count} WHERE user_id = {userId}")</c>.
/// </summary>
internal sealed class Database : IDisposable
{
    private const string Kept = "kept";

    private static readonly TimeSpan BackupInterval = TimeSpan.FromMinutes(2);

    private readonly Lock gate = new();
    private readonly Dictionary<string, SqliteCommand> prepared = [];
    private readonly SqliteConnection connection;
    private readonly DatabaseFiles files;
    private readonly Stopwatch sinceBackup = Stopwatch.StartNew();
    private SqliteTransaction? transaction;
    private bool hasKept;
    private bool isBackupStale;

    private Database(DatabaseFiles files)
    {
        this.files = files;
        Recovery = files.Recover();
        connection = DatabaseFiles.Connect(files.Main);
    }

    /// <summary>What had to be done about damage when the database was opened.</summary>
    public DataRecovery Recovery { get; }

    /// <summary>Opens the database of a folder, checked and with the newest schema; a new one when there is none.</summary>
    public static Database Open(string folder, Action<string> log)
    {
        var data = new Database(new DatabaseFiles(folder, "server", log));
        try
        {
            data.connection.Open();
            data.Prepare();
            return data;
        }
        catch
        {
            data.Dispose();
            throw;
        }
    }

    /// <summary>Begins an exclusive transaction, which is rolled back on disposal unless it was committed.</summary>
    public Transaction Begin()
    {
        gate.Enter();
        try
        {
            transaction = connection.BeginTransaction();
            return new Transaction(this);
        }
        catch
        {
            gate.Exit();
            throw;
        }
    }

    /// <summary>
    /// Keeps what the request has done so far, even if it is refused later: what came by itself, such as energy that has grown back, and is
    /// told with the refusal. A refusal without data still undoes it. Must be called before anything that the request asked for.
    /// </summary>
    public void KeepSoFar()
    {
        transaction!.Save(Kept);
        hasKept = true;
    }

    /// <summary>How many rows have been changed since the database was opened.</summary>
    public long Changes => Value<long>($"SELECT total_changes()");

    /// <summary>Runs a statement and tells how many rows it changed.</summary>
    public int Change(FormattableString sql) => Command(sql).ExecuteNonQuery();

    /// <summary>The first column of the first row; the default when there is no row.</summary>
    public T? Value<T>(FormattableString sql)
    {
        using var reader = Command(sql).ExecuteReader();
        return reader.Read() && !reader.IsDBNull(0) ? reader.GetFieldValue<T>(0) : default;
    }

    /// <summary>Every row, read by <paramref name="read"/>.</summary>
    public List<T> Rows<T>(FormattableString sql, Func<SqliteDataReader, T> read)
    {
        using var reader = Command(sql).ExecuteReader();
        var rows = new List<T>();
        while (reader.Read()) rows.Add(read(reader));
        return rows;
    }

    /// <summary>Runs statements that take no values.</summary>
    public void RunScript(string sql)
    {
        using var command = connection.CreateCommand();
        command.Transaction = transaction;
        command.CommandText = sql;
        command.ExecuteNonQuery();
    }

    public void Dispose()
    {
        using var quiet = gate.EnterScope();
        BackUp();
        foreach (var command in prepared.Values) command.Dispose();
        files.Close(connection);
    }

    private void Prepare()
    {
        Change($"PRAGMA journal_mode = WAL");
        // What was acknowledged must survive a loss of power.
        Change($"PRAGMA synchronous = FULL");
        DatabaseChecksum.Clear(connection);
        SchemaStep.Migrate(this, SchemaStep.All);
        BackUp();
    }

    private void Commit()
    {
        transaction!.Commit();
        isBackupStale = true;
        if (sinceBackup.Elapsed >= BackupInterval) BackUp();
    }

    private void BackUp()
    {
        if (!isBackupStale) return;
        files.BackUp(connection);
        isBackupStale = false;
        sinceBackup.Restart();
    }

    private SqliteCommand Command(FormattableString sql)
    {
        if (!prepared.TryGetValue(sql.Format, out var command)) prepared[sql.Format] = command = NewCommand(sql);
        for (var i = 0; i < sql.ArgumentCount; i++) command.Parameters[i].Value = sql.GetArgument(i) ?? DBNull.Value;
        command.Transaction = transaction;
        return command;
    }

    private SqliteCommand NewCommand(FormattableString sql)
    {
        var names = Enumerable.Range(0, sql.ArgumentCount).Select(i => $"@{i}").ToArray<object>();
        var command = connection.CreateCommand();
        command.CommandText = string.Format(null, sql.Format, names);
        foreach (string name in names) command.Parameters.AddWithValue(name, DBNull.Value);
        return command;
    }

    /// <summary>A database transaction.</summary>
    public sealed class Transaction : IDisposable
    {
        private readonly Database data;

        internal Transaction(Database data) => this.data = data;

        /// <summary>Commits the transaction durably.</summary>
        public void Commit() => data.Commit();

        /// <summary>Undoes everything except what <see cref="KeepSoFar"/> has kept; false when that is nothing.</summary>
        public bool Undo()
        {
            if (data.hasKept)
            {
                data.transaction!.Rollback(Kept);
                return true;
            }

            // What is read from now on is no longer part of it.
            data.transaction!.Dispose();
            data.transaction = null;
            return false;
        }

        public void Dispose()
        {
            try
            {
                data.transaction?.Dispose();
            }
            finally
            {
                (data.transaction, data.hasKept) = (null, false);
                data.gate.Exit();
            }
        }
    }
}
