namespace Brenvale.Protocol;

/// <summary>Takes or declines the gift after a run.</summary>
public sealed record CombosPopGetGiftBagReqData(int activityId, CombosGiftType giftType);
