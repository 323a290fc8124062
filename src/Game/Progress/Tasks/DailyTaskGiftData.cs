using Brenvale.Protocol;

namespace Brenvale.Game.Progress;

/// <summary>A gift box that opens after a number of finished daily tasks.</summary>
/// <param name="GiftRewardGoodsId">A goods team.</param>
/// <param name="RewardVipBuff">What VIP players get more, in percent.</param>
public sealed record DailyTaskGiftData(int GiftId, int GiftRewardGoodsId, int GiftConditionNum, int RewardVipBuff)
{
    public DailyTaskStatus TaskStatus { get; set; }

    public int WithBuff(int count) => count + count * RewardVipBuff / 100;
}
