using Brenvale.Game.Framework;

namespace Brenvale.Game.Tower;

/// <summary>The rank lists of puzzle models.</summary>
public sealed class RankListPuzzleModelManager : InnerSingleton<RankListPuzzleModelManager>
{
    [Pending("tower")]
    public void Init()
    {
    }

    [Pending("tower")]
    public void LoadData()
    {
    }
}
