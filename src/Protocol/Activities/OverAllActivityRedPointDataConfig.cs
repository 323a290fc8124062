namespace Brenvale.Protocol;

/// <summary>Whether an activity has something to take, and whether it runs.</summary>
public sealed record OverAllActivityRedPointDataConfig(int activityId, int activityType, int red, int openState = -1);
