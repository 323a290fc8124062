using Brenvale.Game.Framework;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Assets;

/// <summary>Finds and downloads the bundles of levels.</summary>
[Pending("assets")]
public sealed class AssetProvider : InnerSingleton<AssetProvider>
{
    public bool isInitSuccess => false;

    /// <summary>The levels that come with the game.</summary>
    public List<PuzzleName> puzzleLocalList { get; } = [];

    public static bool IsLevelDownloaded(PuzzleName puzzle) => false;

    public static void DownloadODR(PuzzleName puzzle, bool isShowUI, bool isShowRetry)
    {
    }

    public void InitABInfo()
    {
    }

    public void LoadLevelAsync(PuzzleName puzzleName, string bundleName)
    {
    }
}
