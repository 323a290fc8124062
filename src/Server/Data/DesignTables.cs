using System.Collections.Concurrent;

namespace Brenvale.Server;

/// <summary>The design tables that the game shows, so that the server asks the same prices and pays the same rewards.</summary>
public sealed class DesignTables(string? folder)
{
    private readonly ConcurrentDictionary<string, object> tables = [];

    /// <summary>
    /// The rows of a table, read when first needed; <paramref name="read"/> must take every column in its order.
    /// A missing table has no rows, one that was cut off has the rows before the cut.
    /// </summary>
    public IReadOnlyList<T> Rows<T>(string name, Func<TableRow, T> read) =>
        (IReadOnlyList<T>)tables.GetOrAdd(name, _ => Read(name, read));

    private List<T> Read<T>(string name, Func<TableRow, T> read)
    {
        var rows = new List<T>();
        var path = Path.Combine(folder ?? "", name + ".bytes");
        if (folder is null || !File.Exists(path)) return rows;

        var row = new TableRow(File.ReadAllBytes(path));
        try
        {
            for (var count = row.Int(); count > 0; count--)
            {
                row.Begin();
                rows.Add(read(row));
            }
        }
        catch (ArgumentOutOfRangeException)
        {
            return rows;
        }
        return rows;
    }
}
