namespace Brenvale.Engine;

/// <summary>Tracks the keyboard focus: the last pressed object that accepts it.</summary>
public sealed class Focus : AppPart
{
    private readonly PointerEvent message = new();
    private SceneObject? holder;

    /// <summary>The focused object, or null.</summary>
    public SceneObject? Holder => holder is { IsActive: true } ? holder : null;

    /// <summary>Focuses an object; null clears the focus.</summary>
    public void Give(SceneObject? item)
    {
        if (ReferenceEquals(item, Holder)) return;
        var last = Holder;
        holder = item;
        App.Get<PointerEvents>().Send<IDeselect>(last, message);
        // The deselect handler may have moved the focus elsewhere.
        if (ReferenceEquals(holder, item)) App.Get<PointerEvents>().Send<ISelect>(item, message);
    }

    protected override void OnStart() => App.Each(FramePhase.Input, UpdateHolder);

    private void UpdateHolder() => App.Get<PointerEvents>().Send<IUpdateSelected>(Holder, message);
}
