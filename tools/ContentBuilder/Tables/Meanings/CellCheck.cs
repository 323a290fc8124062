using Brenvale.TableGenerator.Schema;

namespace Brenvale.ContentBuilder.Tables.Meanings;

/// <summary>One cell while it is checked.</summary>
internal sealed record CellCheck(TableContent Content, Sheet Sheet, CsvRow Row, Column Column, ICollection<ContentProblem> Problems)
{
    /// <summary>Whether the game's reader fails on a part that is no number.</summary>
    public bool IsStrict { get; init; }

    /// <summary>Whether the cell may name a row that is still to be made.</summary>
    public bool IsPlanned { get; init; }

    public void Report(string message, bool isGap = false) =>
        Problems.Add(new ContentProblem(Sheet.File, Row.Line, Column.Name, message, isGap));
}
