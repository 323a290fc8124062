/*
 * Splits a cell at its separator and gives each value to the meaning at the same place; with a
 * wrong count the values would not line up, so none is checked.
 */
namespace Brenvale.ContentBuilder.Tables.Meanings;

/// <summary>A fixed number of parts, each of its own kind.</summary>
internal sealed class TupleMeaning(IReadOnlyList<Meaning> parts, char separator) : Meaning
{
    public override void Check(string text, CellCheck cell)
    {
        var values = text.Split(separator);
        if (values.Length != parts.Count)
        {
            cell.Report($"'{text}' has not {parts.Count} parts with '{separator}' between them");
            return;
        }

        for (var i = 0; i < values.Length; i++) parts[i].Check(values[i], cell);
    }
}
