namespace Brenvale.Engine;

/// <summary>Makes its rectangle as large as what is in it: the children of a layout group, a text or a picture.</summary>
public sealed class FitContent : Component
{
    public Axes Axes
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (IsRunning) Rect!.InvalidateLayout();
        }
    }

    /// <summary>Texts that would get wider than this have several lines.</summary>
    public float MostWidth { get; set; } = float.PositiveInfinity;

    internal override bool NeedsRect => true;

    internal void Apply()
    {
        // The height of a text depends on its width, so that comes first.
        if (Axes.HasFlag(Axes.Width)) Rect!.Width = MathF.Min(Rect.ContentSize.X, MostWidth);
        if (Axes.HasFlag(Axes.Height)) Rect!.Height = Rect.ContentSize.Y;
    }

    protected internal override void OnEnabled()
    {
        Rect!.Fit = this;
        Rect.InvalidateLayout();
    }

    protected internal override void OnDisabled() => Rect!.Fit = null;
}
