using Brenvale.Game.Assets;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Puzzle;

/// <summary>Starts any level from the debug console, locked or not.</summary>
public sealed class LevelDebugOptions : IDebugOptions
{
    public int LevelId { get; set; } = (int)PuzzleName.Windmill;

    public void StartLevel()
    {
        AssetProvider.Instance.UseSimulatedPath = true;
        PuzzleManager.Instance.StartPuzzle((PuzzleName)LevelId, true, true, false, PuzzlePlayMode.Normal);
    }
}
