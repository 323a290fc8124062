/*
 * Ties the shared RankBoard logic to row 8 of the puzzle activity table. Apart from its screens
 * and keys, it reports its opening under its own analytics event and numbers its board in a
 * separate range. The identifier rule shifts ids above 4 by 20000, so this board is 20008 on the
 * server.
 */
using Brenvale.Engine;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Tower;

/// <summary>The rank board of the puzzle models.</summary>
public sealed class RankListPuzzleModelManager() : RankBoard(new(
    ActivityOpenStateType.PuzzleModel, 8, ActivityIdentifierType.PuzzleModelRankList, ActRankListType.PuzzleModel, "PuzzleModel")
{
    Screen = GameState.RankListPanelPuzzleModel,
    Rules = GameState.RankListRulePanelPuzzleModel,
    Notice = GameState.RankListPuzzleModeAlertPanel,
    Prize = GameState.RankListRewardPanelPuzzleModel,
    Report = ThinkingEventKey.event_jigsaw_board,
})
{
    private static readonly AppLocal<RankListPuzzleModelManager> instance = new(() => new());

    public static RankListPuzzleModelManager Instance => instance.Value;

    // Uses Kind.ActivityId, which is 8, because the table knows nothing of the shifted board
    // number.
    protected override RankedActivityRow? Row =>
        LocalModelManager.Instance.PuzzleActivityConfig_ActivityItem.GetBeanById(Kind.ActivityId) is { } row
            ? new(row.KitId, row.IsLeaderboard, row.RankListLanguageIds, row.RankListRewardList)
            : null;

    protected override void UnlockFrame(string frame) => PlayerDataManager.Instance.SetPuzzleModelHeadBgUnlockState(true, frame);
}
