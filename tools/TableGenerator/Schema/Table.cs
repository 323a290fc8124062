namespace Brenvale.TableGenerator.Schema;

/// <summary>One table: a sheet of a workbook, with its columns in file order.</summary>
public sealed class Table(string name, string summary, IReadOnlyList<Column> columns)
{
    /// <summary>Workbook and sheet, such as LevelConfig_Level: the name of the row class and of the file.</summary>
    public string Name { get; } = name;

    public string Workbook { get; } = name.Substring(0, name.IndexOf('_'));

    public string Sheet { get; } = name.Substring(name.IndexOf('_') + 1);

    /// <summary>What one row is.</summary>
    public string Summary { get; } = summary;

    public IReadOnlyList<Column> Columns { get; } = columns;

    /// <summary>The column by which rows are found.</summary>
    public Column Key => Columns[0];

    /// <summary>Whether the game's registry hands the table out.</summary>
    public bool IsServed { get; internal set; } = true;

    /// <summary>A row class without a table: it has no file either.</summary>
    public bool IsRowOnly { get; internal set; }

    /// <summary>The table whose columns it takes; its row class derives from that one's.</summary>
    public Table? Like { get; internal set; }

    /// <summary>For tables of texts: the folder of their files below content/, and the language that names one of them.</summary>
    public TextSource? Texts { get; internal set; }
}
