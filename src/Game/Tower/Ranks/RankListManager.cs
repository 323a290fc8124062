/*
 * Ties the shared RankBoard logic to row 80 of the climb tower's activity table. The kind given to
 * the base constructor selects screens and stored keys, while Row and UnlockFrame supply the table
 * data and record a won frame.
 */
using Brenvale.Engine;
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Game.Tower;

/// <summary>The rank board of the climb tower.</summary>
public sealed class RankListManager() : RankBoard(new(
    ActivityOpenStateType.ClimbTowerDiversified, 80, ActivityIdentifierType.ClimbTowerRankList, ActRankListType.ClimbTowerDiversified, "")
{
    Screen = GameState.RankListPanel,
    Rules = GameState.RankListRulePanel,
    Notice = GameState.RankListClimbRewardAlertPanel,
    Prize = GameState.RankListRewardPanel,
})
{
    private static readonly AppLocal<RankListManager> instance = new(() => new());

    public static RankListManager Instance => instance.Value;

    // Looked up anew on each access; a missing row gives null, which the base turns into Kit.None.
    protected override RankedActivityRow? Row => LocalModelManager.Instance.UpStair_ActivityItem.GetBeanById(Kind.ActivityId) is { } row
        ? new(row.KitId, row.IsLeaderboard, row.RankListLanguageIds, row.RankListRewardList)
        : null;

    protected override void UnlockFrame(string frame) => PlayerDataManager.Instance.SetF1HeadBgUnlockState(true, frame);
}
