namespace Brenvale.Protocol;

/// <summary>When the bought time without ads ends, in Unix milliseconds; 0 without one.</summary>
public class StoreRemoveAdsData
{
    public long adsExpireTime;
}
