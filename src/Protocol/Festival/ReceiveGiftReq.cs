namespace Brenvale.Protocol;

/// <summary>Claims today's diamonds of some cards.</summary>
public sealed record ReceiveGiftReq(List<int> goodId, int activityId);
