namespace Brenvale.Engine;

/// <summary>
/// Something a graphics device keeps for one of our objects. It is given back when that object is destroyed, or when nobody
/// knows the object any more.
/// </summary>
internal sealed class GpuItem(GpuStore store, GpuKind kind, uint id)
{
    private bool isReleased;

    ~GpuItem() => Release();

    public GpuStore Store { get; } = store;

    public uint Id { get; } = id;

    /// <summary>The version of the content that the device has.</summary>
    public int Version { get; set; }

    /// <summary>May be called from any thread: the device itself is notified between two frames.</summary>
    public void Release()
    {
        if (isReleased) return;
        isReleased = true;
        Store.Discard(kind, Id);
        GC.SuppressFinalize(this);
    }
}
