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
            return part == 0 && Layout.Text.BeginsAtRight && !IsFollowedByText ? 1 : part;
        }
    }

    /// <summary>A caption or a name with a value or a badge after it stays where the screen has it.</summary>
    private bool IsFollowedByText => Owner.Parent?.Children.Any(IsTextAfterThis) == true;

    private bool IsTextAfterThis(SceneObject item)
    {
        if (item == Owner || item.Rect is not { } rect || item.Get<Control>() != null) return false;
        var way = CentreOf(rect) - CentreOf(Rect!);
        var isInLine = MathF.Abs(way.Y) < (rect.Height + Rect!.Height) / 2 - 1;
        return way.X > 0 && isInLine && item.GetBelow<TextGraphic>() != null;
    }

    private static Vector2 CentreOf(UiRect rect) => rect.Owner.LocalPosition.AsVector2() + rect.Area.Centre;
}
