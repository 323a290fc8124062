namespace Brenvale.ContentBuilder.Tables.Meanings;

/// <summary>Any number of parts of one kind.</summary>
internal sealed class ListMeaning(Meaning part, char separator) : Meaning
{
    public override void Check(string text, CellCheck cell)
    {
        foreach (var value in text.Split(separator)) part.Check(value, cell);
    }
}
