namespace Brenvale.Protocol;

/// <summary>A request of the adventure board that needs nothing else.</summary>
public sealed record AdventureConfigReqData(int activityId);
