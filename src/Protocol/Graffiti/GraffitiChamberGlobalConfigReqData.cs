namespace Brenvale.Protocol;

/// <summary>A request of the graffiti room that needs nothing else.</summary>
public sealed record GraffitiChamberGlobalConfigReqData(int activityId);
