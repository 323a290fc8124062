/*
 * Checks each column of each sheet and then the sheet's keys, and adds faults to the caller's list
 * instead of stopping at the first. A column's meaning is read once per sheet from the schema and
 * then applied to its cells, but only to those whose type already fits. TableWriter parses cells
 * without reporting anything, so it relies on what is refused here.
 */
using System.Globalization;
using System.Text;
using Brenvale.ContentBuilder.Tables.Meanings;
using Brenvale.TableGenerator.Schema;

namespace Brenvale.ContentBuilder.Tables;

/// <summary>Finds what is wrong in the cells of tables: types, keys, and what the schema says that they mean.</summary>
internal static class TableLinter
{
    private const string DateFormat = "yyyy-MM-dd HH:mm:ss";

    public static void Check(TableSchema schema, TableContent content, ICollection<ContentProblem> problems)
    {
        foreach (var sheet in content.Sheets.Values)
        {
            for (var i = 0; i < sheet.Table.Columns.Count; i++) CheckColumn(schema, content, sheet, i, problems);
            CheckKeys(sheet, problems);
        }
    }

    private static void CheckColumn(TableSchema schema, TableContent content, Sheet sheet, int index, ICollection<ContentProblem> problems)
    {
        var column = sheet.Table.Columns[index];
        var meaning = MeaningOf(schema, sheet.Table, column, problems);
        foreach (var row in sheet.Rows)
        {
            var cell = row.Cells[index];
            if (WrongIn(cell, column.Type) is { } wrong) problems.Add(new ContentProblem(sheet.File, row.Line, column.Name, wrong));
            else if (cell is not ("" or "-1")) meaning?.Check(cell, new CellCheck(content, sheet, row, column, problems));
        }
    }

    private static Meaning? MeaningOf(TableSchema schema, Table table, Column column, ICollection<ContentProblem> problems)
    {
        try
        {
            return column.Meaning.Length == 0 ? null : MeaningReader.Read(schema, table, column.Meaning);
        }
        catch (FormatException error)
        {
            // A meaning that can't be read is reported once for the column, against the schema and
            // not the sheet. Null then lets the type checks of the cells go on.
            problems.Add(new ContentProblem(TableBuilder.SchemaFile, 0, $"{table.Name}.{column.Name}", error.Message));
            return null;
        }
    }

    /// <summary>
    /// Empty is allowed for numbers, which TableWriter writes as 0, but not for dates, where it
    /// fails the exact format. Text is measured in UTF-8 bytes: 11,000 characters of three bytes
    /// each make 33,000, more than the limit of 32,765.
    /// </summary>
    private static string? WrongIn(string cell, ColumnType type) => type switch
    {
        ColumnType.String when Encoding.UTF8.GetByteCount(cell) > TableWriter.LongestText =>
            $"the text is longer than {TableWriter.LongestText} bytes",
        ColumnType.Int when cell.Length > 0 && !int.TryParse(cell, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out _) =>
            $"'{cell}' is no whole number",
        ColumnType.Float when cell.Length > 0 && !float.TryParse(cell, NumberStyles.Float, CultureInfo.InvariantCulture, out _) =>
            $"'{cell}' is no number",
        ColumnType.Date when !DateTime.TryParseExact(cell, DateFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out _) =>
            $"'{cell}' is no date such as 2024-05-01 00:00:00",
        _ => null,
    };

    /// <summary>
    /// The key is the first cell. The first row with a key passes, and each later row with the same
    /// text is reported.
    /// </summary>
    private static void CheckKeys(Sheet sheet, ICollection<ContentProblem> problems)
    {
        var key = sheet.Table.Key.Name;
        HashSet<string> known = [];
        foreach (var row in sheet.Rows)
        {
            if (row.Cells[0].Length == 0) problems.Add(new ContentProblem(sheet.File, row.Line, key, "every row needs one"));
            else if (!known.Add(row.Cells[0]))
                problems.Add(new ContentProblem(sheet.File, row.Line, key, $"an earlier row has {row.Cells[0]} too"));
        }
    }
}
