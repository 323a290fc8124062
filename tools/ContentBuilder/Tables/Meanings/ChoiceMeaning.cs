namespace Brenvale.ContentBuilder.Tables.Meanings;

/// <summary>A meaning that depends on another column of the row.</summary>
internal sealed class ChoiceMeaning(int column, IReadOnlyDictionary<string, Meaning> choices) : Meaning
{
    public override void Check(string text, CellCheck cell) => choices.GetValueOrDefault(cell.Row.Cells[column])?.Check(text, cell);
}
