namespace Brenvale.Protocol;

/// <summary>Asks for the state, or for the waiting tokens.</summary>
public sealed record LimitedCollectConfigReqData(int activityId);
