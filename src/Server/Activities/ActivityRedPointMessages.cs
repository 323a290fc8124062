using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Tells my world which activities have something to take. An activity that the server does not run has not started.</summary>
internal sealed class ActivityRedPointMessages : IMessages
{
    private const int NotStarted = 1;

    public void Map(MessageRoutes routes) => routes.On(NetMessageId.COMMON_GET_ACTIVITY_REDPOINT, Read);

    private static Reply<List<OverAllActivityRedPointDataConfig>> Read(Player player, OverAllActivityRedPointReqData request) =>
        request.actList.ConvertAll(asked => new OverAllActivityRedPointDataConfig(asked.activityId, asked.activityType, 0, NotStarted));
}
