/*
 * Pairs the ad message numbers with their paths: the query and the spending under resource, the
 * purchase under shop.
 */
namespace Brenvale.Protocol;

public static partial class NetMessageId
{
    [Path("resource/queryAdsLastTime")] public const int REMOVEADS_QUERYDATA = 1165;
    [Path("resource/costAdsItem")] public const int COST_ADS_ITEM = 1202;
    [Path("shop/buyAdsItem")] public const int BUY_ADS_ITEM = 1206;
}
