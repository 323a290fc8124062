namespace Brenvale.Engine;

/// <summary>Children side by side. Texts that are read as one line, as a caption and its value are, begin at the right in Arabic.</summary>
public sealed class RowLayout : LineLayout
{
    protected override bool IsRow => true;

    protected override bool RunsLeft => FromRight || IsReadFromRight;

    private bool IsReadFromRight
    {
        get
        {
            var (count, begins) = (0, false);
            foreach (var child in Owner.ChildList)
            {
                if (!child.IsActive || child.Get<TextGraphic>() is not { } text) continue;
                count++;
                begins |= text.BeginsAtRight;
            }

            return count > 1 && begins;
        }
    }
}
