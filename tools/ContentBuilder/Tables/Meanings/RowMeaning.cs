/*
 * Looks a cell's id up in the sheet of the named table and records the text ids that cells use.
 */
using System.Globalization;

namespace Brenvale.ContentBuilder.Tables.Meanings;

/// <summary>The id of another table's row; 0 and below mean none.</summary>
internal sealed class RowMeaning(string table) : Meaning
{
    public override void Check(string text, CellCheck cell)
    {
        if (!int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var id))
        {
            if (cell.IsStrict) cell.Report($"'{text}' is no number");
            return;
        }

        if (id <= 0) return;
        var sheet = cell.Content.Sheets[table];
        // Recorded before the look-up, so that an unwritten text counts as used too.
        if (sheet.Table.Texts is { } source) cell.Content.UsedTexts.Add(source.Folder, id);
        if (sheet.Has(id)) return;

        // A missing row is an error unless planned; a missing text is just a gap.
        if (sheet.Table.Texts is null) cell.Report($"{table} has no row {id}", isGap: cell.IsPlanned);
        else cell.Report($"text {id} is not written", isGap: true);
    }
}
