/*
 * Lists the expeditions, sends characters on them, and adds their opening and progress to the
 * activity overview. The state of the rounds lies in one note for each player. List and Dispatch
 * load that note, pick the current round's state, let MysteryTasks work on it and then keep the
 * whole note. Describe only reads it.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The expeditions' messages. Every day is a round with new tasks.</summary>
internal sealed class MysteryMessages() : ActivityMessages(ActivityOpenStateType.Mystery)
{
    private const string Name = "mystery";
    private const int Conditions = 2;

    public override void Map(MessageRoutes routes)
    {
        routes.On(NetMessageId.MYSTERY_GLOBAL_CONFIG, (Player player, MysteryConfigReqData request) => List(player, request));
        // Both dispatch messages share Dispatch and differ only in the call that they make on
        // MysteryTasks: chosen characters for one task, or a list of tasks at once.
        routes.On(NetMessageId.MYSTERY_DISPATCH, (Player player, MysteryDispatchReqData request) =>
            Dispatch(player, request.secretId, tasks => tasks.Send(request.id, request.charIdList)));
        routes.On(NetMessageId.MYSTERY_AUTO_DISPATCH, (Player player, MysteryAutoDispatchReqData request) =>
            Dispatch(player, request.secretId, tasks => tasks.SendAll(request.idList)));
    }

    public override void Describe(
        Player player, Round round, OverAllActivityOpenStateRetDataConfig record, OverAllActivityOpenStateReqData request)
    {
        // Without this row the record stays as it came, with neither opening data nor counts.
        if (player.Tables.Rows<SecretLevel_SecretOpenVersion>().Find(row => row.Id == Conditions) is not { } row) return;

        (record.secretOpenVersion, record.secretCityId, record.secretLevelId) = (row.Android_CN, row.CityId, row.LevelId);
        var state = DaysOf(player).Of(round.Number);
        record.secretExpCompleNum = state.DayOf(MysteryTasks.Levels).Done.Count;
        record.secretStarCompleNum = state.DayOf(MysteryTasks.Stars).Done.Count;
    }

    private static ByPeriod<MysteryState> DaysOf(Player player) => player.Note<ByPeriod<MysteryState>>(Name);

    private Reply<MysteryConfigData> List(Player player, MysteryConfigReqData request)
    {
        var (round, days) = (RoundOf(player), DaysOf(player));
        var state = days.Of(round.Number);
        // Remembers that the game has fetched this round's tasks. Dispatch reads it for its reset
        // flag, so it has to be kept even though the request only lists.
        state.IsKnown = true;
        player.Keep(Name, days);
        // Unknown kinds are left out and repeated ones described once, so an odd id does not fail
        // the whole list.
        return new MysteryConfigData
        {
            leftTimeInMsec = round.MillisecondsLeft(player.Now),
            baseItemList = [player.Goods.Total(MysteryTasks.Token)],
            secretList = [.. request.secretIdList.Where(MysteryTasks.IsKind).Distinct().Select(kind =>
                new MysteryTasks(player, state, kind).Describe())],
        };
    }

    private Reply<MysteryDispatchData> Dispatch(Player player, int kind, Func<MysteryTasks, int> send)
    {
        if (!MysteryTasks.IsKind(kind)) return NetWorkErrorCode.INVALID_PARAM;

        var (round, days) = (RoundOf(player), DaysOf(player));
        var state = days.Of(round.Number);
        var tasks = new MysteryTasks(player, state, kind);
        // The call works on the state inside days. A refusal returns before Keep, so the note is
        // stored only after a successful dispatch.
        var code = send(tasks);
        if (code != NetWorkErrorCode.OK) return code;

        player.Keep(Name, days);
        // Totals, description and rewards are read after the dispatch and show its outcome. The
        // reset flag is true as long as List has not been answered for this round, for example
        // when the game still shows the tasks of the day before.
        return new MysteryDispatchData
        {
            reset = !state.IsKnown,
            secretId = kind,
            leftTimeInMsec = round.MillisecondsLeft(player.Now),
            changeItemList = tasks.Totals,
            battleItem = tasks.Describe(),
            secretRewards = tasks.Rewards,
        };
    }
}
