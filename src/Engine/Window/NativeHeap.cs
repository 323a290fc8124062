using System.Runtime.InteropServices;

namespace Brenvale.Engine;

/// <summary>Settings of the C library's allocator, from which picture decoders and graphics drivers take their memory.</summary>
internal static class NativeHeap
{
    private const int TrimThreshold = -1;
    private const int MapThreshold = -3;
    private const int MostArenas = -8;

    /// <summary>By default glibc keeps the memory of freed pictures, once for each thread: hundreds of MB after some hours.</summary>
    public static unsafe void KeepSmall()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), "mallopt", out var export))
            return;

        var setOption = (delegate* unmanaged<int, int, int>)export;
        setOption(MapThreshold, 256 << 10);
        setOption(TrimThreshold, 4 << 20);
        setOption(MostArenas, 2);
    }
}
