namespace Brenvale.TableGenerator.Schema;

/// <summary>One column of a table; its meaning says what the cells must hold, empty for anything.</summary>
public sealed class Column(string name, ColumnType type, string meaning)
{
    public string Name { get; } = name;

    public ColumnType Type { get; } = type;

    public string Meaning { get; } = meaning;
}
