/*
 * Reads a CSV of texts once, at construction, and answers lookups by number from memory.
 */
using System.Globalization;
using Brenvale.ContentBuilder.Tables;
using Brenvale.Engine;

namespace Brenvale.ContentChecker;

/// <summary>The English texts, to find out which numbers exist.</summary>
internal sealed class TextIds(string file) : ITextSource
{
    /// <summary>
    /// Rows that don't start with a number are dropped; of a repeated number the first row counts,
    /// by its last cell.
    /// </summary>
    private readonly Dictionary<int, string> texts = Csv.Read(File.ReadAllText(file))
        .Where(row => int.TryParse(row.Cells[0], CultureInfo.InvariantCulture, out _))
        .GroupBy(row => int.Parse(row.Cells[0], CultureInfo.InvariantCulture))
        .ToDictionary(rows => rows.Key, rows => rows.First().Cells[^1]);

    public string? Find(int id) => texts.GetValueOrDefault(id);
}
