namespace Brenvale.Protocol;

/// <summary>Asks for the workshop's state.</summary>
public sealed record WorkShopReq(int activityId);
