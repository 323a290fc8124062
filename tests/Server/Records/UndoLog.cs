/*
 * Keeps, for each changed row, the SQL that reverses the change, in a table of the server's own
 * database. Triggers write it, so changes by the server are noted as well as those made through
 * Run. Undo runs these steps from the newest to the oldest. A caller can read Count, let things
 * happen, and pass that number to Undo to come back to the same point.
 */
using System.Globalization;
using Microsoft.Data.Sqlite;

namespace Brenvale.Server.Tests.Records;

/// <summary>Takes back what a running server has stored, so that each request meets the same player.</summary>
internal sealed class UndoLog : IDisposable
{
    private const string Steps = "undo_steps";
    private readonly SqliteConnection data;

    /// <param name="folder">That of the server.</param>
    public UndoLog(string folder)
    {
        data = new SqliteConnection($"Data Source={folder}/data/server.db;Pooling=False");
        data.Open();
        // Without AUTOINCREMENT, SQLite gives a new row the highest id plus one. Numbering
        // therefore goes on from what Undo has left, and the highest id serves as the number of
        // steps.
        Run($"PRAGMA synchronous = OFF; CREATE TABLE {Steps} (id INTEGER PRIMARY KEY, sql TEXT)");

        // The clock's record changes with any request.
        foreach (var table in Read("SELECT name FROM sqlite_master WHERE type = 'table' AND name NOT LIKE 'sqlite%'"))
        {
            // The table of steps must stay out, since a trigger on it would note its own notes.
            if (table is not (Steps or "clock")) Watch(table);
        }
    }

    /// <summary>How many rows were changed since the last <see cref="Undo"/>.</summary>
    public int Count => int.Parse(Read($"SELECT coalesce(max(id), 0) FROM {Steps}")[0], CultureInfo.InvariantCulture);

    public void Dispose() => data.Dispose();

    /// <param name="kept">The number of changes that stay.</param>
    public void Undo(int kept = 0)
    {
        var steps = Read($"SELECT sql FROM {Steps} WHERE id > {kept} ORDER BY id DESC");
        // Undoing fires the triggers too, and the DELETE at the end removes what they add. With 5
        // steps and 3 kept, steps 5 and 4 run, and all above 3 go, new ones included.
        if (steps.Count > 0) Run($"BEGIN IMMEDIATE; {string.Concat(steps)} DELETE FROM {Steps} WHERE id > {kept}; COMMIT");
    }

    public void Run(string sql)
    {
        using var command = new SqliteCommand(sql, data);
        command.ExecuteNonQuery();
    }

    /// <summary>Lets triggers write down how each change of a table is undone.</summary>
    private void Watch(string table)
    {
        // A table made WITHOUT ROWID has wr = 1, and its rows are found by their primary key
        // instead. Where there is a rowid it is restored with the row, because older steps look
        // for the row by it.
        var hasRowId = Read($"SELECT wr FROM pragma_table_list WHERE schema = 'main' AND name = '{table}'")[0] == "0";
        var columns = Read($"SELECT name FROM pragma_table_info('{table}')");
        var keys = hasRowId ? ["rowid"] : Read($"SELECT name FROM pragma_table_info('{table}') WHERE pk > 0");
        if (hasRowId) columns.Insert(0, "rowid");

        // The trigger evaluates this text as an SQL expression, and quote makes each value a
        // literal. A new row 7 in goods gives "DELETE FROM goods WHERE rowid = 7;".
        var row = string.Join(" || ' AND ' || ", keys.Select(key => $"'{key} = ' || quote(new.{key})"));
        var delete = $"'DELETE FROM {table} WHERE ' || {row} || ';'";
        var insert = $"'INSERT INTO {table} ({string.Join(", ", columns)}) VALUES (' || "
            + $"{string.Join(" || ', ' || ", columns.Select(column => $"quote(old.{column})"))} || ');'";
        // IS NOT also compares nulls, where <> would give null and miss the change. An update that
        // alters no value adds no step.
        var isChanged = string.Join(" OR ", columns.Select(column => $"old.{column} IS NOT new.{column}"));
        // An update is undone by deleting the new row and inserting the old one, which also works
        // when the key has changed. Both are one step, so that a changed row counts once.
        Run($"""
            CREATE TRIGGER undo_insert_{table} AFTER INSERT ON {table} BEGIN INSERT INTO {Steps} (sql) VALUES ({delete}); END;
            CREATE TRIGGER undo_delete_{table} AFTER DELETE ON {table} BEGIN INSERT INTO {Steps} (sql) VALUES ({insert}); END;
            CREATE TRIGGER undo_update_{table} AFTER UPDATE ON {table} WHEN {isChanged} BEGIN
                INSERT INTO {Steps} (sql) VALUES ({delete} || {insert});
            END;
            """);
    }

    /// <summary>
    /// Returns the first column as text, numbers included. A null would throw, which coalesce
    /// prevents in Count while there are no steps. All rows are read before the caller goes on to
    /// write.
    /// </summary>
    public List<string> Read(string sql)
    {
        using var command = new SqliteCommand(sql, data);
        using var reader = command.ExecuteReader();
        var values = new List<string>();
        while (reader.Read()) values.Add(reader.GetString(0));
        return values;
    }
}
