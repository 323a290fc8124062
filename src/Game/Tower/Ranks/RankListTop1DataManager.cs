/*
 * Keeps the leader of each rank list in memory, keyed by list type and number. A request asks for
 * the prize-paying boards and the arena in one message; OnLeaders stores the answer and then
 * raises LeadersAnswered, after which listeners can read the leaders.
 */
using Brenvale.Engine;
using Brenvale.Game.Arena;
using Brenvale.Protocol;

namespace Brenvale.Game.Tower;

/// <summary>The first places of the activities' rank lists, as the server told them last.</summary>
public sealed class RankListTop1DataManager : InnerSingleton<RankListTop1DataManager>
{
    private readonly Dictionary<(ActRankListType, int), ActRankListTop1ResDataConfig> leaders = [];

    public Signal<RemoteCallBackState> LeadersAnswered { get; } = new();

    /// <summary>
    /// The world tour is left out, as its leader type is None.
    /// </summary>
    private static RankBoard[] Boards => [RankListManager.Instance, RankListPuzzleModelManager.Instance];

    public void RequestActRankListTop1ReqData()
    {
        // Sends the board's number, not its table row: 20008 for the puzzle models, not 8.
        var lists = Boards.Select(board => new ActRankListTop1ReqDataConfig(board.Id, board.Kind.LeaderType))
            .Append(new(ArenaManager.Instance.ServerArenaId, ActRankListType.Arena));
        NetWorkManager.Instance.Send<List<ActRankListTop1ResDataConfig>>(
            NetMessageId.ACTIVITY_GLOBAL_ACTRANKLISTTOP1_CONFIG, new ActRankListTop1ReqData([.. lists]), OnLeaders, SendOptions.Silent);
    }

    /// <summary>Null for a list without players, and before the first answer.</summary>
    public ActRankListTop1ResDataConfig? GetActRankListTop1ResData(ActRankListType type, int activityId) =>
        leaders.GetValueOrDefault((type, activityId));

    private void OnLeaders(NetReply<List<ActRankListTop1ResDataConfig>> reply)
    {
        // A failed reply changes nothing, so earlier leaders remain, yet listeners are still told
        // its state.
        foreach (var leader in reply.IsOk ? reply.Data : []) leaders[(leader.activityType, leader.activityId)] = leader;
        LeadersAnswered.Raise(reply.State);
    }
}
