/*
 * Gives a test its own copy of a player at some stage. The first request for a stage prepares the
 * player in a temporary folder and keeps the files as bytes in memory. Later requests write those
 * bytes out again, so a test can change its files without touching the next one's.
 */
using System.Collections.Concurrent;
using Brenvale.Desktop;
using Brenvale.Engine;

namespace Brenvale.Game.Tests;

/// <summary>The prepared players, each made once for all tests.</summary>
internal static class SavedGames
{
    private static readonly ConcurrentDictionary<PlayerStage, Lazy<Dictionary<string, byte[]>>> files = new();

    public static void CopyTo(string dataFolder, PlayerStage stage)
    {
        // Two threads may both make a Lazy here, but GetOrAdd hands both the one that was stored,
        // so Create runs once per stage.
        foreach (var (name, bytes) in files.GetOrAdd(stage, _ => new(() => Create(stage))).Value)
        {
            var path = Path.Combine(dataFolder, name);
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllBytes(path, bytes);
        }
    }

    private static Dictionary<string, byte[]> Create(PlayerStage stage)
    {
        var folder = Directory.CreateTempSubdirectory("brenvale-player-").FullName;
        try
        {
            var options = new AppOptions { ContentFolder = TestContent.Folder, DataFolder = folder, Seed = 1 };
            // The player is prepared ten minutes before the usual start time.
            PreparedPlayers.Create(stage, options with { StartTime = options.StartTime.AddMinutes(-10) });

            // The game loads its bundles again, which are most of a veteran's folder.
            return Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Where(path => !path.Contains("assetBundles"))
                .ToDictionary(path => Path.GetRelativePath(folder, path), File.ReadAllBytes);
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }
}
