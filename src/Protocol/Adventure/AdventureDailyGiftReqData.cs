namespace Brenvale.Protocol;

/// <summary>Takes a gift box.</summary>
/// <param name="type">1 as it is, 2 with more in it for coins.</param>
public sealed record AdventureDailyGiftReqData(int type, int activityId, int id);
