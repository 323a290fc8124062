namespace Brenvale.Engine;

/// <summary>
/// An entry of the asset cache. After some calls of <see cref="Weaken"/> it no longer keeps its asset alive, but goes
/// on giving it out for as long as anybody else does.
/// </summary>
internal sealed class AssetSlot(object? asset)
{
    // Unloading is requested whenever a screen closes; one that reopens soon should still find its assets cached.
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

    public void Weaken()
    {
        if (++idle >= Patience) held = null;
    }
}
