using System.Globalization;
using Brenvale.TableGenerator.Schema;

namespace Brenvale.ContentBuilder.Tables;

/// <summary>The rows of one table, each with a cell for every column.</summary>
public sealed class Sheet(Table table, string file, IReadOnlyList<CsvRow> rows)
{
    private readonly Lazy<HashSet<int>> ids =
        new(() => [.. rows.Where(row => row.Cells[^1].Length > 0 || table.Texts is null).Select(IdOf)]);

    public Table Table { get; } = table;

    /// <summary>The file behind the rows, below the content folder.</summary>
    public string File { get; } = file;

    public IReadOnlyList<CsvRow> Rows { get; } = rows;

    /// <summary>Whether a row has this id; of texts, whether the text is written.</summary>
    public bool Has(int id) => ids.Value.Contains(id);

    private static int IdOf(CsvRow row) =>
        int.TryParse(row.Cells[0], NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var id) ? id : 0;
}
