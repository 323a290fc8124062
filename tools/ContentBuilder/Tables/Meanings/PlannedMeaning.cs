namespace Brenvale.ContentBuilder.Tables.Meanings;

/// <summary>A meaning whose rows may still be missing.</summary>
internal sealed class PlannedMeaning(Meaning meaning) : Meaning
{
    public override void Check(string text, CellCheck cell) => meaning.Check(text, cell with { IsPlanned = true });
}
