/*
 * Goes through the text once, sign by sign, and yields each row when an unquoted line break ends
 * it. Reading is lazy, so an open quote throws only after the rows before it have been handed out.
 */
using System.Text;

namespace Brenvale.ContentBuilder.Tables;

/// <summary>Reads comma-separated text; a quoted cell may hold commas, line breaks and doubled quotes.</summary>
public static class Csv
{
    /// <exception cref="FormatException">A quote is never closed.</exception>
    public static IEnumerable<CsvRow> Read(string text)
    {
        List<string> cells = [];
        var cell = new StringBuilder();
        var (line, start, isQuoted) = (1, 1, false);
        for (var i = 0; i < text.Length; i++)
        {
            var sign = text[i];
            if (sign == '\n') line++;

            if (sign == '"')
            {
                // Within quotes a doubled quote stands for one: "a""b" gives a"b.
                if (isQuoted && i + 1 < text.Length && text[i + 1] == '"') cell.Append(text[i++]);
                else isQuoted = !isQuoted;
            }
            else if (isQuoted || sign is not (',' or '\n' or '\r' or '\uFEFF'))
            {
                cell.Append(sign);
            }
            else if (sign == ',' || sign == '\n')
            {
                cells.Add(cell.ToString());
                cell.Clear();
                if (sign == ',') continue;
                // A blank line gives one empty cell and no row, but still counts as a line.
                if (cells is not [""]) yield return new CsvRow(start, cells);
                (cells, start) = ([], line);
            }
        }

        if (isQuoted) throw new FormatException($"the quote that opens in the row of line {start} is never closed");
        // Nothing is pending when the text ends in a line break.
        if (cells.Count == 0 && cell.Length == 0) yield break;
        cells.Add(cell.ToString());
        yield return new CsvRow(start, cells);
    }
}
