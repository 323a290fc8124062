namespace Brenvale.Protocol;

/// <summary>A request of the combo challenge that needs nothing else.</summary>
public sealed record CombosPopReqData(int activityId);
