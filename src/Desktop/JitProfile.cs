using System.Runtime;

namespace Brenvale.Desktop;

/// <summary>Shortens the start: the runtime records which methods it compiles, and compiles them on another core the next time.</summary>
public static class JitProfile
{
    private const string FileName = "start.jitprofile";

    /// <summary>Does nothing without the folder. The runtime ignores the profile of another build.</summary>
    public static void Start(string? dataFolder)
    {
        if (!Directory.Exists(dataFolder)) return;
        ProfileOptimization.SetProfileRoot(dataFolder);
        ProfileOptimization.StartProfile(FileName);
    }
}
