using Brenvale.Game.Framework;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Assets;

/// <summary>Finds and downloads the bundles of levels.</summary>
[Pending("assets")]
public sealed class AssetProvider : InnerSingleton<AssetProvider>
{
    public bool isInitSuccess => false;

    public void InitABInfo()
    {
    }

    public void LoadLevelAsync(PuzzleName puzzleName, string bundleName)
    {
    }
}
