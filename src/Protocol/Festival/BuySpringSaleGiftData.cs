namespace Brenvale.Protocol;

/// <summary>The state after a bought offer.</summary>
public sealed class BuySpringSaleGiftData : FestivalConfigData
{
    public int giftId;

    /// <summary>What the offer gave.</summary>
    public List<CBagItem> itemList = [];
}
