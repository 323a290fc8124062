namespace Brenvale.Game.ConfigTables;

/// <summary>The file of a config table: the number of its rows, then the rows.</summary>
public static class TableFile
{
    /// <summary>Reads the rows in front of a damaged place; <paramref name="problem"/> is the first thing that is wrong, or null.</summary>
    public static List<T> Read<T>(ReadOnlySpan<byte> file, out string? problem) where T : LocalBean, new()
    {
        var rows = new List<T>();
        var reader = new TableReader(file);
        problem = null;
        try
        {
            var count = reader.ReadInt();

            // A row takes two bytes at the least, whatever a damaged count says.
            rows.Capacity = Math.Clamp(count, 0, file.Length / sizeof(short));
            for (var i = 0; i < count; i++)
            {
                var row = new T();
                row.ReadFrom(ref reader);
                rows.Add(row);
            }
        }
        catch (ArgumentOutOfRangeException)
        {
            problem = $"the file ends inside row {rows.Count + 1}";
        }

        problem = reader.Problem ?? problem;
        return rows;
    }
}
