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
    }
}
