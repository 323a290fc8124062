/*
 * Answers the game's questions about activity states and red points. Both handlers limit the size
 * of the request, then build one record per asked entry through the same path: settle the player's
 * round, fill in the common fields, and let the activity add its own. Asking therefore changes
 * stored state, since settling can close ended rounds and start a new one.
 */
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Tells the game which activities run and which have something to take.</summary>
internal sealed class OpenStateMessages : IMessages
{
    /// <summary>Three times as many as there are activities.</summary>
    private const int MostAtOnce = 100;

    /// <summary>
    /// One instance of each concrete subclass serves all players, so it must hold no player's
    /// state. Each needs a parameterless constructor and its own type; a duplicate type makes
    /// ToDictionary throw.
    /// </summary>
    private readonly Dictionary<ActivityOpenStateType, ActivityMessages> activities = typeof(ActivityMessages).Assembly.GetTypes()
        .Where(type => !type.IsAbstract && type.IsSubclassOf(typeof(ActivityMessages)))
        .Select(type => (ActivityMessages)Activator.CreateInstance(type)!)
        .ToDictionary(activity => activity.Type);

    public void Map(MessageRoutes routes)
    {
        routes.On(NetMessageId.ACTIVITY_GLOBAL_ACTOPENSTATE_CONFIG, ReadStates);
        routes.On(NetMessageId.COMMON_GET_ACTIVITY_REDPOINT, ReadRedPoints);
    }

    private Reply<List<OverAllActivityOpenStateRetDataConfig>> ReadStates(Player player, OverAllActivityOpenStateReqData request) =>
        Checked(request.actList).ConvertAll(asked =>
        {
            var record = StateOf(player, asked, request);
            // Comes after StateOf, which may just have closed a round and noted its payout, and
            // whose changeItemList is extended here.
            RoundPayout.Tell(player, asked.knownPayout, record);
            return record;
        });

    /// <summary>
    /// Activities describe themselves against an empty request here, and payouts stay noted until a
    /// state request tells them.
    /// </summary>
    private Reply<List<OverAllActivityRedPointDataConfig>> ReadRedPoints(Player player, OverAllActivityRedPointReqData request) =>
        Checked(request.actList)
            .Select(asked => StateOf(player, asked, new()))
            .Select(state => new OverAllActivityRedPointDataConfig(state.activityId, state.activityType, state.redPoint, state.openState))
            .ToList();

    private static List<OverAllActivityOpenStateReqDataConfig> Checked(List<OverAllActivityOpenStateReqDataConfig> asked) =>
        asked.Count <= MostAtOnce ? asked : throw new RefusedException(NetWorkErrorCode.INVALID_PARAM);

    private OverAllActivityOpenStateRetDataConfig StateOf(
        Player player, OverAllActivityOpenStateReqDataConfig asked, OverAllActivityOpenStateReqData request)
    {
        var type = (ActivityOpenStateType)asked.activityType;
        var activity = activities.GetValueOrDefault(type);
        // The calendar alone answers for a type without a class; without a schedule too, the
        // default round gives UnStarted and zero times.
        var round = activity?.RoundOf(player) ?? Calendar.RoundOf(player, type);
        var record = new OverAllActivityOpenStateRetDataConfig
        {
            activityType = asked.activityType,
            activityId = asked.activityId,
            openState = (int)round.State,
            kitId = round.Kit,
            startTime = round.StartTime,
            endTime = round.EndTime,
            resTimes = round.MillisecondsLeft(player.Now),
            round = round.Number,
            changeTime = round.Number > 0 ? (round.IsRunning ? round.End : round.NextStart).ToUnixTimeMilliseconds() : 0,
        };
        activity?.Describe(player, round, record, request);
        return record;
    }
}
