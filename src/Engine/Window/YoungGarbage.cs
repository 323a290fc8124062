namespace Brenvale.Engine;

/// <summary>
/// Collects what frames have left behind while the game waits for the next one. Otherwise the runtime would do it in the frames that
/// allocate most, which are those in which a panel opens.
/// </summary>
public sealed class YoungGarbage
{
    private const long Enough = 1 << 20;
    private long allocatedBefore;

    public void Collect()
    {
        var allocated = GC.GetTotalAllocatedBytes();
        if (allocated - allocatedBefore < Enough) return;
        allocatedBefore = allocated;
        GC.Collect(0, GCCollectionMode.Forced, blocking: true);
    }
}
