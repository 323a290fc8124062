namespace Brenvale.Protocol;

/// <summary>The player's counts after a reward.</summary>
public class RewardedGoodsData
{
    public int diamond;
    public int coin;
    public int tip;

    /// <summary>When the daily reward was last given, in Unix milliseconds.</summary>
    public long lastRewardTime;
}
