/*
 * Ties the shared RankBoard logic to row 1 of the world tour's activity table. Its kind leaves
 * Prize at GameState.NONE, so Init offers no prize window.
 */
using Brenvale.Engine;
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Game.Tower;

/// <summary>The rank board of the world tour, which pays no prize.</summary>
public sealed class RankListManagerAroundWorld() : RankBoard(new(
    ActivityOpenStateType.ClimbTowerAroundWorld, 1, ActivityIdentifierType.ClimbTowerRankList, ActRankListType.None, "AroundWorld")
{
    Screen = GameState.RankListAroundWorldPanel,
    Rules = GameState.RankListRuleAroundWorldPanel,
})
{
    // Created on first use; Init must still be called before finished or unlocked levels reach the
    // board.
    private static readonly AppLocal<RankListManagerAroundWorld> instance = new(() => new());

    public static RankListManagerAroundWorld Instance => instance.Value;

    protected override RankedActivityRow? Row =>
        LocalModelManager.Instance.UpStairPlayerAroundWorld_ActivityItem.GetBeanById(Kind.ActivityId) is { } row
            ? new(row.KitId, row.IsLeaderboard, row.RankListLanguageIds, row.RankListRewardList)
            : null;

    // The base calls this from TryClaimReward, after the frame's name has parsed as a
    // PlayerIconBg.
    protected override void UnlockFrame(string frame) => PlayerDataManager.Instance.SetAroundWorldHeadBgUnlockState(true, frame);
}
