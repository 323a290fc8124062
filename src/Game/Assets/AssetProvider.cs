using Brenvale.Engine;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Assets;

/// <summary>Finds and downloads the bundles of levels.</summary>
[Pending("assets")]
public sealed class AssetProvider : InnerSingleton<AssetProvider>
{
    private static readonly AppLocal<Action<float, PuzzleName>?> progress = new();
    private static readonly AppLocal<Action<PuzzleName>?> success = new();
    private static readonly AppLocal<Action<PuzzleName>?> failure = new();
    private static readonly AppLocal<Action?> cancel = new();

    /// <summary>A finished download does not start its level.</summary>
    public bool isNotEnterLevel;

    /// <summary>Raised with a part, 0 to 1, and the level that is loading; none for single bundles.</summary>
    public static ref Action<float, PuzzleName>? UpdateDownLoadProgress => ref progress.Value;

    /// <summary>Raised when all of a level is there; with none after every single bundle.</summary>
    public static ref Action<PuzzleName>? DownLoadSuccessFinish => ref success.Value;

    public static ref Action<PuzzleName>? DownLoadFailedFinish => ref failure.Value;

    /// <summary>Raised when the player no longer wants to wait.</summary>
    public static ref Action? DownLoadCancel => ref cancel.Value;

    /// <summary>All levels come with the game so far.</summary>
    public bool isInitSuccess => true;

    /// <summary>The levels that come with the game.</summary>
    public List<PuzzleName> puzzleLocalList { get; } = [];

    public static bool IsLevelDownloaded(PuzzleName puzzle) => false;

    public static bool IsLevelDownloaded(string bundleName) => false;

    /// <summary>Loads a bundle unless that is under way already.</summary>
    public bool downloadODR(string bundleName, PuzzleName puzzle = PuzzleName.None) => false;

    /// <summary>Loads the next missing bundle of a level, and the others after it.</summary>
    public void DownLoadLevel(PuzzleName puzzleName)
    {
    }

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
