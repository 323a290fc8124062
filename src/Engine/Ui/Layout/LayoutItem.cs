namespace Brenvale.Engine;

/// <summary>What one child asks of the layout group around it.</summary>
public sealed class LayoutItem : Component
{
    /// <summary>Stands where it was put; the group leaves it out.</summary>
    public bool IsFree
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Its share of the room that a row or column has left; 0 keeps its own size.</summary>
    public float Grow
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Points along its row, as an arrow between two values does: to the left where the row goes on to the left.</summary>
    public bool PointsAlong
    {
        get;
        set => Change(ref field, value);
    }

    internal override bool NeedsRect => true;

    protected internal override void OnEnabled()
    {
        Rect!.Item = this;
        Rect.InvalidateLayout();
    }

    protected internal override void OnDisabled()
    {
        Rect!.Item = null;
        Rect.InvalidateLayout();
    }

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        if (IsRunning) Rect!.InvalidateLayout();
    }
}
