using System.Numerics;

namespace Brenvale.Engine;

/// <summary>On which side of its box a text begins.</summary>
public abstract partial class TextGraphic
{
    // Between a picture and its name.
    private const float LargestGap = 40;

    /// <summary>Begins where the lines of the language do, whatever stands beside it.</summary>
    public bool FollowsLanguage
    {
        get;
        set => Rearrange(ref field, value);
    }

    /// <summary>
    /// How far from the box's left edge the lines may reach, and how much of the space that they leave free is left of each. Words that
    /// begin at the left do so at the right in Arabic; where they have to stay at the left, their lines still begin below each other.
    /// </summary>
    private (float Width, float FreePartOnLeft) Room
    {
        get
        {
            var part = Alignment.ToParts().X;
            if (part > 0 || !Layout.Text.BeginsAtRight) return (Box.Width, part);
            return (StaysAtLeft ? Layout.Width : Box.Width, 1);
        }
    }

    /// <summary>
    /// A caption or a name with a value or a badge after it stays where the screen has it, and so do the name of the picture before it and
    /// words whose box ends at a picture or below it. A row that follows the language has turned all of these around.
    /// </summary>
    private bool StaysAtLeft => !FollowsLanguage && (IsBeside(Rect!, IsTextAfter) || IsBeside(Rect!, IsPictureAfter)
        || (IsBeside(Rect!, IsPictureBefore) && !IsWithSentence));

    /// <summary>Sentences begin at the right, and so does a name above one.</summary>
    private bool IsWithSentence => Owner.Parent!.Children.Any(item => item.Get<TextGraphic>() is { IsSentence: true });

    private bool IsSentence => Layout.Text.Characters is [.., '.' or '!' or '؟' or ':'];

    /// <summary>Whether such an object stands in the line of the text, or in that of its column.</summary>
    private static bool IsBeside(UiRect rect, Func<UiRect, SceneObject, bool> isWanted)
    {
        if (rect.Owner.Parent is not { } parent || parent.Get<RowLayout>() is { FollowsLanguage: true }) return false;
        if (parent.Children.Any(item => item != rect.Owner && isWanted(rect, item))) return true;
        return parent.Get<ColumnLayout>() != null && IsBeside(parent.Rect!, isWanted);
    }

    private static bool IsTextAfter(UiRect rect, SceneObject item) =>
        item.Rect is { } other && item.Get<Control>() == null && IsInLine(rect, other)
        && CentreOf(other).X - CentreOf(rect).X > other.Width / 2 && item.GetBelow<TextGraphic>() != null;

    private static bool IsPictureBefore(UiRect rect, SceneObject item) =>
        IsPictureInLine(rect, item) && Gap(item.Rect!, rect) is > -1 and < LargestGap;

    /// <summary>A picture that begins left of the middle lies behind the text. A button has to lie over its box.</summary>
    private static bool IsPictureAfter(UiRect rect, SceneObject item)
    {
        if (!IsPictureInLine(rect, item)) return false;
        var gap = Gap(rect, item.Rect!);
        return gap > -rect.Width / 2 && gap < (item.GetBelow<Control>() == null ? LargestGap : 0);
    }

    private static bool IsPictureInLine(UiRect rect, SceneObject item) =>
        item.Rect is { } other && IsInLine(rect, other) && item.GetBelow<Graphic>() is Image or RawImage;

    /// <summary>The room between the right edge of one and the left edge of the other.</summary>
    private static float Gap(UiRect left, UiRect right) => CentreOf(right).X - CentreOf(left).X - (left.Width + right.Width) / 2;

    private static bool IsInLine(UiRect rect, UiRect other) =>
        MathF.Abs(CentreOf(other).Y - CentreOf(rect).Y) < (other.Height + rect.Height) / 2 - 1;

    private static Vector2 CentreOf(UiRect rect) => rect.Owner.LocalPosition.AsVector2() + rect.Area.Centre;
}
