/*
 * Reports an unknown picture as a gap, which does not keep TableBuilder from writing the tables.
 */
namespace Brenvale.ContentBuilder.Tables.Meanings;

/// <summary>The name of a picture.</summary>
internal sealed class PictureMeaning : Meaning
{
    public override void Check(string text, CellCheck cell)
    {
        if (!cell.Content.HasPicture(text)) cell.Report($"there is no picture '{text}'", isGap: true);
    }
}
