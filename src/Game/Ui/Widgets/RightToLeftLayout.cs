using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>
/// Packs what is in a rectangle from its right edge to the left, without gaps, whenever something comes, goes or changes its place.
/// </summary>
public sealed class RightToLeftLayout : Component
{
    /// <summary>Also called by screens that have switched a child on or off.</summary>
    public void ArrangeRightToLeft()
    {
        var x = Rect!.Width;
        foreach (var child in Owner.Children)
        {
            if (!child.ActiveSelf || child.Rect is not { } rect) continue;
            x -= rect.Width;
            rect.AnchoredPosition = rect.AnchoredPosition with { X = x };
        }
    }

    protected override void OnChildrenChanged() => ArrangeRightToLeft();
}
