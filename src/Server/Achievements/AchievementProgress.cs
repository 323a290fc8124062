/*
 * Works out from records and save how far a player has come, for AchievementMessages to check
 * before it pays. IsComplete compares a city's levels with the finished ones in the save. LevelOf
 * counts the thresholds that a number reaches, except for spending, where receipts are matched
 * with products in turn.
 */
using Brenvale.Game.ConfigTables;

namespace Brenvale.Server;

/// <summary>What a player has reached: spending and characters by the server's records, the rest by the stored save.</summary>
internal static class AchievementProgress
{
    private const int Characters = 4;
    private const int SecondForms = 5;
    private const int Spending = 7;

    /// <summary>
    /// Maps the id of an achievement to the key in the save that holds its count.
    /// </summary>
    private static readonly Dictionary<int, string> CounterKeys = new()
    {
        [1] = "levelCompleteStr",
        [2] = "cityCompleteStr",
        [3] = "usePropCountStr",
        [6] = "AchiLoveSSRStateKey",
        [8] = "AchiThemeControlStateKey",
        [9] = "AchiLoveAvaterFrameStateKey",
    };

    public static bool IsComplete(Player player, Achievement_CityAchievement city)
    {
        // The save lists finished levels with commas, while the table joins its levels with
        // underscores.
        var finished = StoreGoods.Numbers(player.Save[$"cityAchieveBase_{city.Id}"], ',');
        return StoreGoods.Numbers(city.LevelArray, '_').Where(level => level > 0).All(finished.Contains);
    }

    /// <summary>0 to 3.</summary>
    public static int LevelOf(Player player, Achievement_SysAchievement achievement)
    {
        var thresholds = StoreGoods.Numbers(achievement.LevelNumArray, '_');
        // For spending the array holds products instead of counts, so it can't be compared with a
        // number.
        if (achievement.Id == Spending) return SpendingLevel(player, thresholds);

        var count = CountOf(player, achievement.Id);
        // With thresholds 10, 50 and 100, a count of 60 gives level 2.
        return thresholds.Count(threshold => count >= threshold);
    }

    private static int CountOf(Player player, int id) => id switch
    {
        Characters => Character.All(player).Count(character => character.IsOwned),
        SecondForms => Character.All(player).Count(character => character.State.Forms.Contains(1)),
        _ => CounterKeys.TryGetValue(id, out var key) ? StoreGoods.Numbers(player.Save[key], '_')[0] : 0,
    };

    /// <summary>Each purchase that costs as much as the next product raises one level.</summary>
    private static int SpendingLevel(Player player, List<int> products)
    {
        var level = 0;
        foreach (var receipt in new Receipts(player).All())
        {
            // One receipt raises at most one level. With products at 1, 5 and 10, receipts of 5, 1
            // and 5 reach level 2: the second is too small for the next product. Rounding keeps
            // float errors out of the cents.
            if (level < products.Count && ReceiptMessages.ProductOf(player, products[level]) is { } product
                && receipt.Cents >= MathF.Round(product.Price * 100))
            {
                level++;
            }
        }
        return level;
    }
}
