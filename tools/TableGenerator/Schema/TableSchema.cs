/*
 * Parses the schema's text into Table objects. Parse makes one schema, counts the lines and passes
 * each to Read, which goes by the first word to tell tables, texts, languages, short names and
 * columns apart. Order matters, because the lines share the schema's state: columns join the table
 * last opened by a table or row line, "like" finds only tables above it, and texts uses the
 * languages listed so far. The first wrong line ends the parse with a SchemaException.
 */
using System.Text.RegularExpressions;

namespace Brenvale.TableGenerator.Schema;

/// <summary>All config tables, as content/tables/schema.txt lists them.</summary>
public sealed class TableSchema
{
    /// <summary>
    /// AddTable takes the groups by number: in "table A_B unserved like A_C: One row." group 2 is
    /// A_B, 5 is A_C and 6 the summary. Another bracket would shift them.
    /// </summary>
    private static readonly Regex TableLine = new(@"^(table|row) (\w+_\w+)( unserved)?( like (\w+))?: (.+)$");
    private static readonly Regex TextsLine = new(@"^texts (\w+) (\S+): (.+)$");
    private static readonly char[] Blanks = [' ', '\t'];

    private readonly Dictionary<string, Table> tables = [];
    private readonly Dictionary<string, string> shortNames = [];
    private readonly List<string[]> languages = [];
    /// <summary>
    /// The same list that the table last made by AddTable holds as its Columns, so what Read adds
    /// here shows up in that table.
    /// </summary>
    private List<Column> columns = [];
    private int line;

    private TableSchema()
    {
    }

    public IReadOnlyCollection<Table> Tables => tables.Values;

    /// <summary>Short names for the tables that others refer to most.</summary>
    public IReadOnlyDictionary<string, string> ShortNames => shortNames;

    /// <exception cref="SchemaException">A line is wrong.</exception>
    public static TableSchema Parse(string text)
    {
        var schema = new TableSchema();
        foreach (var content in text.Split('\n'))
        {
            schema.line++;
            schema.Read(content.TrimEnd());
        }

        // This has to wait for the end, because a table is added before its columns are read.
        // Table.Key relies on it when it takes the first column.
        var empty = schema.Tables.FirstOrDefault(table => table.Columns.Count == 0);
        return empty is null ? schema : throw schema.Error($"{empty.Name} has no columns");
    }

    private static ColumnType? TypeOf(string word) => word switch
    {
        "" => ColumnType.Int,
        "float" => ColumnType.Float,
        "string" => ColumnType.String,
        "date" => ColumnType.Date,
        _ => null,
    };

    private void Read(string content)
    {
        if (content.Length == 0 || content[0] == '#') return;

        var words = content.Split(Blanks, StringSplitOptions.RemoveEmptyEntries);
        switch (words[0])
        {
            case "table" or "row":
                AddTable(content);
                break;
            case "texts":
                AddTexts(content);
                break;
            case "short" when words.Length == 3:
                shortNames[words[1]] = words[2];
                break;
            case "language" when words.Length >= 3:
                languages.Add(words);
                break;
            default:
                if (content[0] != ' ') throw Error($"'{words[0]}' is none of table, row, texts, language and short");
                columns.AddRange(words.Select(ReadColumn));
                break;
        }
    }

    private void AddTable(string content)
    {
        var match = TableLine.Match(content);
        if (!match.Success) throw Error("a table is written as 'table Workbook_Sheet: What one row is.'");

        var like = match.Groups[5].Success ? Find(match.Groups[5].Value) : null;
        // A copy, or the columns added for this table would land in the other one too.
        columns = like is null ? [] : [.. like.Columns];
        Add(new Table(match.Groups[2].Value, match.Groups[6].Value, columns)
        {
            IsServed = !match.Groups[3].Success,
            IsRowOnly = match.Groups[1].Value == "row",
            Like = like,
        });
    }

    private void AddTexts(string content)
    {
        var match = TextsLine.Match(content);
        if (!match.Success) throw Error("texts are written as 'texts Workbook folder: What one row is.'");

        // With "language en x" above, "texts Menu ui: One text." gives the table Menu_en with the
        // columns Id and En, folder ui and language x. A fourth word on the language line makes
        // its tables unserved.
        foreach (var language in languages)
        {
            var name = language[1];
            var column = char.ToUpperInvariant(name[0]) + name.Substring(1);
            Column[] own = [new("Id", ColumnType.Int, ""), new(column, ColumnType.String, "")];
            Add(new Table($"{match.Groups[1].Value}_{name}", match.Groups[3].Value, own)
            {
                IsServed = language.Length == 3,
                Texts = new TextSource(match.Groups[2].Value, language[2]),
            });
        }
    }

    private Column ReadColumn(string word)
    {
        // Splitting at the first = comes first, so a meaning may hold colons: "Name:string=a:b"
        // has the type string and the meaning a:b. Without a colon the type is Int, so name[1] in
        // the error below exists whenever it is used.
        var parts = word.Split(['='], 2);
        var name = parts[0].Split([':'], 2);
        var type = TypeOf(name.Length == 2 ? name[1] : "") ?? throw Error($"'{name[1]}' is no type; the types are string, float and date");
        return new Column(name[0], type, parts.Length == 2 ? parts[1] : "");
    }

    private void Add(Table table)
    {
        if (tables.ContainsKey(table.Name)) throw Error($"{table.Name} is listed twice");
        tables[table.Name] = table;
    }

    private Table Find(string name) =>
        tables.TryGetValue(name, out var table) ? table : throw Error($"no table above is called {name}");

    private SchemaException Error(string message) => new(line, message);
}
