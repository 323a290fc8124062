/*
 * Turns a notation into a tree of meanings by recursive descent. Read first takes off the prefixes
 * and splits choices, then an instance reads the rest from left to right: ReadParts calls
 * ReadPart, which reads a word or goes back to ReadParts for a bracket. They share the position,
 * and each leaves it just behind what it has read.
 */
using Brenvale.TableGenerator.Schema;

namespace Brenvale.ContentBuilder.Tables.Meanings;

/// <summary>Reads the notation in which the schema says what a column's cells mean.</summary>
internal sealed class MeaningReader
{
    private const string Separators = "_,|;:";
    private readonly TableSchema schema;
    private readonly Table table;
    private readonly string text;
    private int position;

    private MeaningReader(TableSchema schema, Table table, string text) => (this.schema, this.table, this.text) = (schema, table, text);

    /// <summary>
    /// The zero sign marks the end; it is no letter, separator or bracket, so loops stop there
    /// without checking the length.
    /// </summary>
    private char Next => position < text.Length ? text[position] : '\0';

    /// <exception cref="FormatException">The notation is wrong, or names something that does not exist.</exception>
    public static Meaning Read(TableSchema schema, Table table, string text)
    {
        // Prefixes go first, so one before a choice covers all its branches: in
        // !Type/1>int/2>number both are strict. One behind a > covers that branch alone.
        if (text.StartsWith('!')) return new StrictMeaning(Read(schema, table, text[1..]));
        if (text.StartsWith('?')) return new PlannedMeaning(Read(schema, table, text[1..]));
        if (text.Contains('/')) return ReadChoice(schema, table, text.Split('/'));

        var reader = new MeaningReader(schema, table, text);
        var meaning = reader.ReadParts();
        return reader.Next == '\0' ? meaning : throw new FormatException($"unexpected '{reader.Next}' in '{text}'");
    }

    private static ChoiceMeaning ReadChoice(TableSchema schema, Table table, string[] parts)
    {
        var column = table.Columns.Select(column => column.Name).ToList().IndexOf(parts[0]);
        if (column < 0) throw new FormatException($"{table.Name} has no column {parts[0]}");

        var choices = parts.Skip(1).Select(choice => choice.Split('>', 2));
        // A value that no choice names is not checked at all.
        return new ChoiceMeaning(column, choices.ToDictionary(choice => choice[0], choice => Read(schema, table, choice[1])));
    }

    private Meaning ReadParts()
    {
        List<Meaning> parts = [ReadPart()];
        // The first separator holds for the whole tuple. In int_int,int the comma ends it and Read
        // rejects the rest; (int_int),int is a pair and a number.
        var separator = Next;
        while (Next == separator && Separators.Contains(separator))
        {
            position++;
            parts.Add(ReadPart());
        }

        return parts.Count == 1 ? parts[0] : new TupleMeaning(parts, separator);
    }

    private Meaning ReadPart()
    {
        var part = Next == '(' ? ReadBrackets() : ReadWord();
        if (Next != '*') return part;

        // The sign behind the star separates the list: (int_int)*; reads 1_2;3_4 as two pairs.
        position += 2;
        return new ListMeaning(part, text[position - 1]);
    }

    private Meaning ReadBrackets()
    {
        position++;
        var parts = ReadParts();
        if (Next != ')') throw new FormatException($"a bracket is not closed in '{text}'");
        position++;
        return parts;
    }

    private Meaning ReadWord()
    {
        var start = position;
        while (char.IsLetterOrDigit(Next) || Next == '.') position++;
        return text[start..position] switch
        {
            "int" => new NumberMeaning(isWhole: true),
            "number" => new NumberMeaning(isWhole: false),
            "picture" => new PictureMeaning(),
            var name => new RowMeaning(TableOf(name)),
        };
    }

    private string TableOf(string name)
    {
        // In the workbook LevelConfig, .City becomes LevelConfig_City. Tables that are row-only
        // are refused because they have no sheet in which RowMeaning could look.
        var full = schema.ShortNames.GetValueOrDefault(name) ?? (name.StartsWith('.') ? table.Workbook + name : name).Replace('.', '_');
        return schema.Tables.Any(table => table.Name == full && !table.IsRowOnly)
            ? full
            : throw new FormatException($"there is no table {full}");
    }
}
