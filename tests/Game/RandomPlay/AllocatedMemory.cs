using System.Globalization;
using System.Runtime.InteropServices;

namespace Brenvale.Game.Tests.RandomPlay;

/// <summary>
/// What the process has allocated, by managed and native code alike. On Linux, compiled code and mapped files are left out: they grow
/// for hours, by a little with every method that runs for the first time or becomes hot.
/// </summary>
internal static class AllocatedMemory
{
    public static long Megabytes()
    {
        // Both allocators give their free space back to the system, so that it can't hide a leak or look like one.
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        if (!OperatingSystem.IsLinux()) return Environment.WorkingSet >> 20;
        Trim(0);
        var line = File.ReadLines("/proc/self/status").First(line => line.StartsWith("RssAnon:", StringComparison.Ordinal));
        return long.Parse(line.Split(default(char[]), StringSplitOptions.RemoveEmptyEntries)[1], CultureInfo.InvariantCulture) >> 10;
    }

    [DllImport("libc.so.6", EntryPoint = "malloc_trim")]
    private static extern int Trim(nint padding);
}
