namespace Brenvale.Engine;

/// <summary>
/// A place in the table of loaded assets. After some calls of <see cref="Loosen"/> it no longer keeps its asset alive, but goes
/// on giving it out for as long as anybody else does.
/// </summary>
internal sealed class AssetSlot(object? asset)
{
    // Screens call for it whenever one closes, and those that open again soon should find everything ready.
    private const int Patience = 10;
    private readonly WeakReference? known = asset is null ? null : new WeakReference(asset);
    private object? held = asset;
    private int idle;

    public object? Asset => held ?? known?.Target;

    /// <summary>False when the asset has to be read again. One that does not exist stays known as null.</summary>
    public bool TryHold(out object? asset)
    {
        idle = 0;
        asset = held ??= known?.Target;
        return asset is null ? known is null : asset is not EngineObject { IsDestroyed: true };
    }

    public void Loosen()
    {
        if (++idle >= Patience) held = null;
    }
}
