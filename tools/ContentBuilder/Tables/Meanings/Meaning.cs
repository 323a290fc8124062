namespace Brenvale.ContentBuilder.Tables.Meanings;

/// <summary>What a cell or a part of one must hold.</summary>
internal abstract class Meaning
{
    public abstract void Check(string text, CellCheck cell);
}
