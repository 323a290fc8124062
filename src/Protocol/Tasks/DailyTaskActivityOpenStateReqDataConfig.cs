namespace Brenvale.Protocol;

/// <summary>An activity that has tasks.</summary>
public sealed record DailyTaskActivityOpenStateReqDataConfig(int activityId, int activityType);
