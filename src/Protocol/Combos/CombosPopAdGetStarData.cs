namespace Brenvale.Protocol;

/// <summary>The stars for a video. A count below 0 was not sent.</summary>
public sealed class CombosPopAdGetStarData : IGoodsTotals
{
    public int adsFreeTimes = -1;
    public int starNum = -1;
    public int rewardStar;
    public List<CBagItem> changeItemList { get; set; } = [];
}
