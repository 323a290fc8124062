/*
 * Holds what cells are checked against: a sheet for each table that is not row-only, the texts and
 * the picture names. Read loads these and reports problems with the files on the way. Afterwards
 * RowMeaning looks up ids in the sheets and adds the text ids it meets to UsedTexts.
 */
using Brenvale.TableGenerator.Schema;

namespace Brenvale.ContentBuilder.Tables;

/// <summary>The rows of all tables, and what else their cells may name.</summary>
internal sealed class TableContent
{
    /// <summary>
    /// Null when there is no pictures folder; HasPicture then accepts every name.
    /// </summary>
    private readonly HashSet<string>? pictures;

    private TableContent(Dictionary<string, Sheet> sheets, TextFiles texts, HashSet<string>? pictures) =>
        (Sheets, Texts, this.pictures) = (sheets, texts, pictures);

    public IReadOnlyDictionary<string, Sheet> Sheets { get; }

    public TextFiles Texts { get; }

    /// <summary>Grows while the tables are checked.</summary>
    public UsedTexts UsedTexts { get; } = new();

    public static TableContent Read(string folder, TableSchema schema, ICollection<ContentProblem> problems)
    {
        // Comes before the sheets, since the sheets of text tables take their rows from it.
        var texts = new TextFiles(folder, problems);
        var sheets = schema.Tables.Where(table => !table.IsRowOnly)
            .ToDictionary(table => table.Name, table => ReadSheet(folder, table, texts, problems));
        var pictures = Path.Combine(folder, "pictures");
        return new TableContent(sheets, texts, Directory.Exists(pictures) ? NamesIn(pictures) : null);
    }

    // Some pictures are named like files: icon_coin.png. Tables leave that ending out.
    public bool HasPicture(string name) => pictures is null || pictures.Contains(name) || pictures.Contains(name + ".png");

    private static Sheet ReadSheet(string folder, Table table, TextFiles texts, ICollection<ContentProblem> problems)
    {
        if (table.Texts is { } source)
            return new Sheet(table, $"{source.Folder}/{source.Language}.csv", texts.Rows(source.Folder, source.Language));

        var file = $"tables/{table.Workbook}/{table.Sheet}.csv";
        var columns = table.Columns.Select(column => column.Name).ToArray();
        // Reported here because CsvFile.Read returns no rows for a missing file without a word.
        // The sheet is still made, empty, so that looking it up by name works.
        if (!File.Exists(Path.Combine(folder, file)))
            problems.Add(new ContentProblem(file, 0, "", $"is missing; its first row is {string.Join(',', columns)}"));
        return new Sheet(table, file, CsvFile.Read(folder, file, columns, problems));
    }

    private static HashSet<string> NamesIn(string folder) =>
        [.. Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories).Select(Pictures.DrawingReader.NameOf)];
}
