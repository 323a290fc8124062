namespace Brenvale.Protocol;

/// <summary>The activities whose red points the game asks for.</summary>
public sealed record OverAllActivityRedPointReqData(List<OverAllActivityRedPointReqData.Activity> actList)
{
    public sealed record Activity(int activityId, int activityType);
}
