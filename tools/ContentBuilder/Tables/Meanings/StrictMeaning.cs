namespace Brenvale.ContentBuilder.Tables.Meanings;

/// <summary>A meaning whose reader fails on a part that is no number.</summary>
internal sealed class StrictMeaning(Meaning meaning) : Meaning
{
    public override void Check(string text, CellCheck cell) => meaning.Check(text, cell with { IsStrict = true });
}
