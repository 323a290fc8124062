namespace Brenvale.Engine;

/// <summary>Children side by side. Texts that are read as one line, as a caption and its value are, begin at the right in Arabic.</summary>
public sealed class RowLayout : LineLayout
{
    /// <summary>Begins where the lines of the language do, whatever it holds, such as chips below a title.</summary>
    public bool FollowsLanguage
    {
        get;
        set => Change(ref field, value);
    }

    protected override bool IsRow => true;

    protected override bool RunsLeft => FromRight || IsReadFromRight;

    protected override bool IsMirrored => FollowsLanguage;

    private bool IsReadFromRight
    {
        get
        {
            if (FollowsLanguage) return App.Current.Get<FontBook>().IsRightToLeft;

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
