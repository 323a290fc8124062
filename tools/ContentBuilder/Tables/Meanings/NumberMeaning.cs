/*
 * Reports text that does not parse, but only in a strict cell; a whole number takes just digits
 * and a leading sign, so 1.5 fails.
 */
using System.Globalization;

namespace Brenvale.ContentBuilder.Tables.Meanings;

/// <summary>A whole or decimal number.</summary>
internal sealed class NumberMeaning(bool isWhole) : Meaning
{
    public override void Check(string text, CellCheck cell)
    {
        var style = isWhole ? NumberStyles.AllowLeadingSign : NumberStyles.Float;
        if (cell.IsStrict && !double.TryParse(text, style, CultureInfo.InvariantCulture, out _)) cell.Report($"'{text}' is no number");
    }
}
