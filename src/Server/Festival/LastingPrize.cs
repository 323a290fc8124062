using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Gives levels, heads, frames and cards.</summary>
internal static class LastingPrize
{
    /// <summary>Remembers the prize for good, so that the game can unlock it at any time. An owned level becomes a crystal.</summary>
    /// <param name="won">What the player has won before.</param>
    public static SpringRewardItemData Give(Player player, Bill bill, List<SpringRewardItemData> won, SpringRewardItemData prize)
    {
        if (prize.rewardType == FestivalRewardType.Level && LevelPrize.Grant(player, prize.typeId) is > 0 and var crystal)
        {
            bill.Give(crystal, 1);
            prize = prize with { typeIdToId = crystal, typeIdToNum = 1 };
        }

        if (!won.Exists(old => (old.rewardType, old.typeId) == (prize.rewardType, prize.typeId))) won.Add(prize);
        return prize;
    }
}
