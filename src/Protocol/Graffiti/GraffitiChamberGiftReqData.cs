namespace Brenvale.Protocol;

/// <summary>Takes a gift.</summary>
/// <param name="receiveType">0 as it is, 1 with more in it for coins.</param>
public sealed record GraffitiChamberGiftReqData(int activityId, int giftId, int receiveType);
