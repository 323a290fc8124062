namespace Brenvale.Protocol;

/// <summary>Claims a gift. The list holds the rows of the bag picked for a self-chosen one, and is empty otherwise.</summary>
public sealed record GiftRewardReqData(int giftId, List<CBagItem> rewardItemList);
