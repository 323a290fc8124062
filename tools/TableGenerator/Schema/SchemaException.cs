namespace Brenvale.TableGenerator.Schema;

/// <summary>A line of the schema that cannot be read.</summary>
public sealed class SchemaException(int line, string message) : Exception(message)
{
    /// <summary>The line, counted from 1.</summary>
    public int Line { get; } = line;
}
