using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>
/// A scroll view that stands still while all of its content is in sight, and leaves the player's drags to the views around it.
/// </summary>
public sealed class ScrollRectCantMoveOnNotFill : ScrollView
{
    public bool CheckDontMoveHorizontal;
    public bool CheckDontMoveVertical;

    private bool IsHeld
    {
        get
        {
            if (Content == null) return false;
            var missing = (Viewport.OrNone() ?? Rect!).Size - Content.Size;
            return (CheckDontMoveVertical && missing.Y > 0) || (CheckDontMoveHorizontal && missing.X > 0);
        }
    }

    public override void OnBeginDrag(PointerEvent e)
    {
        if (IsHeld) e.IsPassedOn = true;
        else base.OnBeginDrag(e);
    }

    public override void OnDrag(PointerEvent e)
    {
        if (!IsHeld) base.OnDrag(e);
    }

    public override void OnWheel(PointerEvent e)
    {
        if (IsHeld) e.IsPassedOn = true;
        else base.OnWheel(e);
    }
}
