using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>
/// Changes the look of an item of a list with its place, while the list moves. An item without a list around it loses the effect.
/// </summary>
public abstract class ScrollItemEffect : Component
{
    private bool isInited;

    /// <summary>The list; the nearest one around the item if not given.</summary>
    public ScrollView? ScrollRect { get; set; }

    /// <summary>Switches the effect on or off.</summary>
    public virtual void SetStatus(bool state) => Enabled = state;

    protected override void OnEnabled()
    {
        if (isInited) return;
        isInited = true;
        if (ScrollRect == null) ScrollRect = Owner.GetAbove<ScrollView>(withInactive: true);
        if (ScrollRect == null) Destroy();
        else Prepare();
    }

    // After the list has moved.
    protected override void OnLateFrame()
    {
        if (ScrollRect != null) Show(Math.Clamp(FindPart(), 0, 1));
    }

    protected virtual void Prepare()
    {
    }

    /// <summary>How far the item is on its way from the first look to the second, 0 to 1.</summary>
    protected abstract float FindPart();

    protected abstract void Show(float part);

    /// <summary>The distance between two world points, ignoring depth.</summary>
    protected static float Distance(Vector3 from, Vector3 to) => Vector2.Distance(new Vector2(from.X, from.Y), new Vector2(to.X, to.Y));

    /// <summary>1 in the middle of the list, 0 at some distance from it and beyond.</summary>
    protected float Nearness(float farthest) => 1 - Distance(Owner.Position, ScrollRect!.Rect!.WorldCentre) / farthest;
}
