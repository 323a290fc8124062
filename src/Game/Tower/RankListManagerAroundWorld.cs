/*
 * Opens no rank list when asked, and reports that no earlier activity awaits its settlement.
 */
using Brenvale.Game.Framework;

namespace Brenvale.Game.Tower;

/// <summary>The rank list of the around-the-world tower.</summary>
public sealed class RankListManagerAroundWorld : InnerSingleton<RankListManagerAroundWorld>
{
    [Pending("tower")]
    public void OpenRankList(int start, int count, Kit kit)
    {
    }

    [Pending("tower")]
    public bool CheckLastActivityOnSettlement() => false;
}
