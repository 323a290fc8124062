using Brenvale.Game.Assets;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Framework;

/// <summary>What the debug console offers: its properties can be set there, its methods called.</summary>
public sealed class DebugOptions
{
    /// <summary>Levels with a lower number are meant.</summary>
    public int PuzzleId { get; set; }

    /// <summary>Downloads all levels below <see cref="PuzzleId"/> that did not come with the game.</summary>
    public void DownLoadPuzzle()
    {
        foreach (var level in Enum.GetValues<PuzzleName>())
        {
            if ((int)level >= PuzzleId || AssetProvider.Instance.puzzleLocalList.Contains(level)) continue;
            if (!AssetProvider.IsLevelDownloaded(level)) AssetProvider.DownloadODR(level, isShowUI: false, isShowRetry: false);
        }
    }
}
