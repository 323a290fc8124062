namespace Brenvale.Engine;

/// <summary>Tracks the keyboard focus: the last pressed object that accepts it.</summary>
public sealed class Focus : AppPart
{
    private readonly PointerEvent message = new();
    private SceneObject? holder;

    /// <summary>The object that has the keyboard; null while it is free.</summary>
    public SceneObject? Holder => holder is { IsActive: true } ? holder : null;

    /// <summary>Gives the keyboard to an object, or to nobody.</summary>
    public void Give(SceneObject? item)
    {
        if (ReferenceEquals(item, Holder)) return;
        var last = Holder;
        holder = item;
        App.Get<PointerEvents>().Send<IDeselect>(last, message);
        // Whoever lost the keyboard may have passed it on.
        if (ReferenceEquals(holder, item)) App.Get<PointerEvents>().Send<ISelect>(item, message);
    }

    protected override void OnStart() => App.Each(FramePhase.Input, UpdateHolder);

    private void UpdateHolder() => App.Get<PointerEvents>().Send<IUpdateSelected>(Holder, message);
}
