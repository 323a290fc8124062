namespace Brenvale.ContentBuilder.Tables;

/// <summary>Reads a comma-separated file whose first row names its columns.</summary>
internal static class CsvFile
{
    /// <summary>
    /// The rows of a table by the names of its columns. Those with too few cells are left out, since the table builder reports them.
    /// </summary>
    /// <exception cref="FormatException">A quote is never closed.</exception>
    public static List<Dictionary<string, string>> ReadByColumn(string contentFolder, string file)
    {
        var path = Path.Combine(contentFolder, file);
        var rows = File.Exists(path) ? Csv.Read(File.ReadAllText(path)).Select(row => row.Cells).ToList() : [];
        return [.. rows.Skip(1).Where(cells => cells.Count == rows[0].Count).Select(cells => rows[0].Zip(cells).ToDictionary())];
    }

    /// <summary>The rows below the header; none from a file that is missing, unreadable or has other columns.</summary>
    public static IReadOnlyList<CsvRow> Read(string contentFolder, string file, IReadOnlyList<string> columns,
        ICollection<ContentProblem> problems)
    {
        var path = Path.Combine(contentFolder, file);
        if (!File.Exists(path)) return [];

        try
        {
            var rows = Csv.Read(File.ReadAllText(path)).ToArray();
            if (rows.Length == 0 || !rows[0].Cells.SequenceEqual(columns))
            {
                problems.Add(new ContentProblem(file, 1, "", $"the first row must be {string.Join(',', columns)}"));
                return [];
            }

            foreach (var row in rows.Where(row => row.Cells.Count != columns.Count))
            {
                problems.Add(new ContentProblem(file, row.Line, "", $"the row has {row.Cells.Count} cells, not {columns.Count}"));
            }

            return [.. rows.Skip(1).Where(row => row.Cells.Count == columns.Count)];
        }
        catch (FormatException error)
        {
            problems.Add(new ContentProblem(file, 0, "", error.Message));
            return [];
        }
    }
}
