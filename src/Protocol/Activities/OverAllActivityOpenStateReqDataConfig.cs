namespace Brenvale.Protocol;

/// <summary>One activity that the game asks about.</summary>
public sealed record OverAllActivityOpenStateReqDataConfig(int activityId, int activityType);
