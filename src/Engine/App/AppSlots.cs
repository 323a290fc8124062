namespace Brenvale.Engine;

/// <summary>The storage behind <see cref="AppLocal{T}"/>: one array per application, one index per static value.</summary>
internal sealed class AppSlots
{
    private static int taken;
    private object?[] cells = new object?[256];

    public object? this[int slot]
    {
        get => slot < cells.Length ? cells[slot] : null;
        set
        {
            if (slot >= cells.Length) Array.Resize(ref cells, Math.Max(slot + 1, cells.Length * 2));
            cells[slot] = value;
        }
    }

    public static int Take() => Interlocked.Increment(ref taken) - 1;
}
