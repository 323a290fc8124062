namespace Brenvale.Protocol;

/// <summary>All sale gifts, and those that the player has paid for but not claimed.</summary>
public class SaleGiftConfigData
{
    public List<SaleGiftData> configList = [];
    public List<int> unclaimedIds = [];
}
