using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Reads the prizes of the achievement tables.</summary>
internal static class AchievementPrizes
{
    /// <summary>The diamonds and coins of a prize; empty for an unknown one.</summary>
    public static List<CBagItem> Of(Player player, int prizeId) =>
    [
        .. from entry in player.Tables.Rows<Achievement_AchieveRewardInfo>().FindLast(row => row.PrizeId == prizeId)?.PrizeContent
               .Split(',') ?? []
           let numbers = StoreGoods.Numbers(entry, '_')
           where numbers is [Goods.Diamond or Goods.Coin, > 0]
           select new CBagItem { itemId = numbers[0], itemNum = numbers[1] },
    ];
}
