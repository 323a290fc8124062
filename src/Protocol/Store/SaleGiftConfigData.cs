namespace Brenvale.Protocol;

/// <summary>All sale gifts.</summary>
public class SaleGiftConfigData
{
    public List<SaleGiftData> configList = [];
}
