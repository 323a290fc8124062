namespace Brenvale.Protocol;

/// <summary>The state after a gift bag.</summary>
public sealed class ResUnlockGiftData : FestivalConfigData
{
    public int rewardId;

    /// <summary>What was in the bag.</summary>
    public List<CBagItem> rewardItemList = [];
}
