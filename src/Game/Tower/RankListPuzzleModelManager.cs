/*
 * Implements IKitRankList with constants, so code that works through the interface can call it
 * without special cases. Loading and opening do nothing, and no kit has a rank to show.
 */
using Brenvale.Game.Framework;

namespace Brenvale.Game.Tower;

/// <summary>The rank lists of puzzle models.</summary>
public sealed class RankListPuzzleModelManager : InnerSingleton<RankListPuzzleModelManager>, IKitRankList
{
    [Pending("tower")]
    public void Init()
    {
    }

    [Pending("tower")]
    public void LoadData()
    {
    }

    /// <summary>
    /// Empty rather than null, so it can go straight into a text.
    /// </summary>
    [Pending("tower")]
    public string MyRankListMyRank => "";

    [Pending("tower")]
    public bool GetCanShowMyRankOnKit(Kit kit) => false;

    [Pending("tower")]
    public string GetActivityIdByKit(Kit kit) => "";

    /// <summary>
    /// Gives 0 for every activity, so the result does not tell activities apart.
    /// </summary>
    [Pending("tower")]
    public int GetRankListIdentifierID(int activityId) => 0;

    [Pending("tower")]
    public void OpenRankList(int start, int count, Kit kit)
    {
    }

    [Pending("tower")]
    public bool CheckLastActivityOnSettlement(Kit kit) => false;

    [Pending("tower")]
    public bool IsMyRankSettlementCompletion(Kit kit) => false;
}
