namespace Brenvale.Game.Assets;

/// <summary>Downloads many levels at once from the debug console.</summary>
public sealed class DownloadDebugOptions : IDebugOptions
{
    /// <summary>Levels with a lower number are meant.</summary>
    public int PuzzleId { get; set; }

    /// <summary>Downloads all levels below <see cref="PuzzleId"/> that did not come with the game.</summary>
    public void DownLoadPuzzle()
    {
        foreach (var level in Enum.GetValues<PuzzleName>())
        {
            if ((int)level >= PuzzleId || AssetProvider.Instance.PuzzleLocalList.Contains(level)) continue;
            if (!AssetProvider.IsLevelDownloaded(level)) AssetProvider.DownloadODR(level, isShowUI: false, isShowRetry: false);
        }
    }
}
