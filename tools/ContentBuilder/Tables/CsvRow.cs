namespace Brenvale.ContentBuilder.Tables;

/// <summary>One row of a comma-separated file and the line on which it starts.</summary>
public readonly record struct CsvRow(int Line, IReadOnlyList<string> Cells);
