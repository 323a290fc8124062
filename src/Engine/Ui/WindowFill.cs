using System.Numerics;

namespace Brenvale.Engine;

/// <summary>
/// Makes a backdrop or shade as wide as the window, beyond the column of its canvas. Templates add it with <c>fill="window"</c>,
/// <c>fillx="window"</c> or <c>fill="cover"</c>.
/// </summary>
public sealed class WindowFill : Component
{
    /// <summary>Also takes the window's height.</summary>
    public bool FillsHeight = true;

    /// <summary>Keeps the shape of the object's picture; what lies outside the window is cropped around the pivot.</summary>
    public bool Covers;

    // How far a band lies beyond the canvas, below and above.
    private float below;
    private float above;

    internal override bool NeedsRect => true;

    protected internal override void OnEnabled() => Fit();

    protected internal override void OnLateFrame() => Fit();

    private void Fit()
    {
        if (Rect is not { } rect || Owner.GetAbove<Canvas>() is not { } canvas) return;

        var window = canvas.WindowSize;
        if (Covers && Owner.Get<IPreferredSize>() is { PreferredWidth: > 0, PreferredHeight: > 0 } picture)
        {
            var shape = new Vector2(picture.PreferredWidth, picture.PreferredHeight);
            rect.Size = shape * MathF.Max(window.X / shape.X, window.Y / shape.Y);
        }
        else
        {
            rect.Size = window with { Y = FillsHeight ? window.Y : rect.Height };
        }

        if (!FillsHeight && canvas.Root.Margin.Y > 0 && Owner.Children.Count == 0) ReachEdges(rect, canvas.Root);
    }

    /// <summary>A band at or across the upper or lower edge of a canvas with a margin goes on to the window's.</summary>
    private void ReachEdges(UiRect rect, Canvas canvas)
    {
        var (low, high) = (canvas.Rect!.Area.Min.Y, canvas.Rect.Area.Max.Y);
        var (bottom, top) = (ToCanvas(rect.Area.Min.Y) + below, ToCanvas(rect.Area.Max.Y) - above);
        var reachBelow = bottom < low + 1 && top > low ? canvas.Margin.Y : 0;
        var reachAbove = top > high - 1 && bottom < high ? canvas.Margin.Y : 0;
        rect.OffsetMin -= new Vector2(0, reachBelow - below);
        rect.OffsetMax += new Vector2(0, reachAbove - above);
        (below, above) = (reachBelow, reachAbove);

        float ToCanvas(float y) => canvas.Owner.PointToLocal(Owner.PointToWorld(new Vector3(0, y, 0))).Y;
    }
}
