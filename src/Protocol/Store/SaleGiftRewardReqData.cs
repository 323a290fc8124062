namespace Brenvale.Protocol;

/// <summary>Pays for a sale gift, or claims one that was paid with money.</summary>
public class SaleGiftRewardReqData
{
    public int id;
}
