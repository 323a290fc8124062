using System.Data;
using Microsoft.Data.Sqlite;

namespace Brenvale.Storage;

/// <summary>A database file and its last good copy. A damaged file is moved into the folder "damaged", never deleted.</summary>
/// <param name="name">The file's name without its extension.</param>
internal sealed class DatabaseFiles(string folder, string name, Action<string> log)
{
    private const int GenericError = 1;
    private const int Corrupt = 11;
    private const int NotADatabase = 26;

    /// <summary>The extended code for a file that ends within a page. Other read errors say nothing about the file.</summary>
    private const int ShortRead = 522;

    public string Main { get; } = Path.Combine(folder, name + ".db");

    private string Backup => Path.Combine(folder, name + ".backup.db");

    public static SqliteConnection Connect(string file) =>
        new(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false }.ConnectionString);

    /// <summary>Leaves a sound database file, or none. Call it before the file is opened.</summary>
    public DataRecovery Recover()
    {
        Directory.CreateDirectory(folder);
        var hasBackup = File.Exists(Backup);

        // Without a backup, a missing or blank file is a first start, or one that was killed before it had made its tables.
        if (IsSound(Main, mayBeBlank: !hasBackup)) return IsBlank(Main) ? DataRecovery.Created : DataRecovery.None;

        var aside = NewDamagedFolder();
        foreach (var file in new[] { Main + "-wal", Main + "-shm", Main }) MoveInto(aside, file);
        if (IsSound(Backup, mayBeBlank: false))
        {
            File.Copy(Backup, Main + ".new", overwrite: true);
            Replace(Main, Main + ".new");
            log($"{name}.db was damaged or missing; the last good copy is in use. What was found is in {aside}.");
            return DataRecovery.RestoredBackup;
        }

        MoveInto(aside, Backup);
        log($"{name}.db was damaged and there is no good copy; a new one is in use. What was found is in {aside}.");
        return DataRecovery.StartedEmpty;
    }

    /// <summary>Copies the open database. The copy replaces the earlier one only when it is complete and sound.</summary>
    public void BackUp(SqliteConnection connection)
    {
        var copy = Backup + ".new";
        try
        {
            File.Delete(copy);
            if (!PassesCheck(connection)) throw new IOException("The database is damaged.");

            using var command = connection.CreateCommand();
            command.CommandText = "VACUUM INTO @file";
            command.Parameters.AddWithValue("@file", copy);
            command.ExecuteNonQuery();
            using (var copied = Connect(copy))
            {
                copied.Open();
                DatabaseChecksum.Write(copied);
            }

            Replace(Backup, copy);
        }
        catch (Exception problem) when (problem is SqliteException or IOException or UnauthorizedAccessException)
        {
            log($"No backup of {name}.db could be made: {problem.Message}");
        }
    }

    /// <summary>Closes the database with a checksum, by which the next start finds changed values.</summary>
    public void Close(SqliteConnection connection)
    {
        try
        {
            if (connection.State == ConnectionState.Open) DatabaseChecksum.Write(connection);
        }
        catch (SqliteException problem)
        {
            log($"No checksum of {name}.db could be written: {problem.Message}");
        }

        connection.Dispose();
    }

    private static bool IsSound(string file, bool mayBeBlank)
    {
        if (Directory.Exists(file)) return false;
        if (IsBlank(file)) return mayBeBlank;
        try
        {
            using var connection = Connect(file);
            connection.Open();
            return PassesCheck(connection) && DatabaseChecksum.Matches(connection)
                && (mayBeBlank || connection.Scalar("SELECT count(*) FROM sqlite_schema") is > 0L);
        }
        catch (SqliteException problem) when (
            problem.SqliteErrorCode is GenericError or Corrupt or NotADatabase || problem.SqliteExtendedErrorCode == ShortRead)
        {
            return false;
        }
    }

    private static bool IsBlank(string file) => !File.Exists(file) || new FileInfo(file).Length == 0;

    private static bool PassesCheck(SqliteConnection connection) => connection.Scalar("PRAGMA integrity_check(1)") is "ok";

    private static void Replace(string file, string replacement)
    {
        using (var written = File.OpenWrite(replacement)) written.Flush(flushToDisk: true);
        File.Move(replacement, file, overwrite: true);
    }

    private static void MoveInto(string target, string file)
    {
        var moved = Path.Combine(target, Path.GetFileName(file));
        if (File.Exists(file)) File.Move(file, moved);
        else if (Directory.Exists(file)) Directory.Move(file, moved);
    }

    private string NewDamagedFolder()
    {
        var free = Enumerable.Range(1, int.MaxValue).Select(n => Path.Combine(folder, "damaged", $"{n}")).First(path => !Path.Exists(path));
        return Directory.CreateDirectory(free).FullName;
    }
}
