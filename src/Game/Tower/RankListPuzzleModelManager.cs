using Brenvale.Game.Framework;

namespace Brenvale.Game.Tower;

/// <summary>The rank lists of puzzle models.</summary>
[Pending("tower")]
public sealed class RankListPuzzleModelManager : InnerSingleton<RankListPuzzleModelManager>
{
    public void Init()
    {
    }
}
