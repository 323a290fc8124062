using System.Numerics;

namespace Brenvale.Engine;

/// <summary>On which side of its box a text begins.</summary>
public abstract partial class TextGraphic
{
    /// <summary>How much of the free space is left of each line. Words that begin at the left do so at the right in Arabic.</summary>
    private float FreePartOnLeft
    {
        get
        {
            var part = Alignment.ToParts().X;
            return part == 0 && Layout.Text.BeginsAtRight && !IsFollowedByText(Rect!) ? 1 : part;
        }
    }

    /// <summary>A caption or a name with a value or a badge after it stays where the screen has it.</summary>
    private static bool IsFollowedByText(UiRect rect)
    {
        if (rect.Owner.Parent is not { } parent) return false;
        if (parent.Children.Any(item => IsTextAfter(rect, item))) return true;
        return parent.Get<ColumnLayout>() != null && IsFollowedByText(parent.Rect!);
    }

    private static bool IsTextAfter(UiRect rect, SceneObject item)
    {
        if (item == rect.Owner || item.Rect is not { } other || item.Get<Control>() != null) return false;
        var way = CentreOf(other) - CentreOf(rect);
        var isInLine = MathF.Abs(way.Y) < (other.Height + rect.Height) / 2 - 1;
        return isInLine && way.X > other.Width / 2 && item.GetBelow<TextGraphic>() != null;
    }

    private static Vector2 CentreOf(UiRect rect) => rect.Owner.LocalPosition.AsVector2() + rect.Area.Centre;
}
