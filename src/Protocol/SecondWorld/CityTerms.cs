/*
 * Turns the text cells of a city's row into typed conditions and gifts. Bars separate the entries
 * of a cell and commas the numbers within one; entries at the same position in two cells belong
 * together, and Zip drops those without a partner. Both properties parse the row again at each
 * read.
 */
using System.Globalization;
using Brenvale.Game.ConfigTables;

namespace Brenvale.Protocol;

/// <summary>Reads the conditions and gifts of a city's row.</summary>
public static class CityTerms
{
    /// <summary>
    /// A kind cell "1|3" with values "5|2,10" gives character 5, and 10 stars in city 2.
    /// </summary>
    extension(WorldTwoLevelConfig_WorldTwoCity row)
    {
        /// <summary>Without those of unknown kinds.</summary>
        public List<CityCondition> Conditions => [.. Numbers(row.RewardName, '|')
            .Zip(row.RewardGoodsId.Split('|'), (kind, value) => ToCondition((CityConditionKind)kind, Numbers(value, ',')))
            .Where(condition => condition.Kind is >= CityConditionKind.Character and <= CityConditionKind.Stars)];

        public List<CityGift> Gifts
        {
            get
            {
                // Ids "7,8|9" with counts "1,2|3" give one list with 1 of item 7 and 2 of item 8,
                // and another with 3 of item 9.
                var goods = row.StarRewardId.Split('|').Zip(row.StarRewardCount.Split('|'), (ids, counts) =>
                    Numbers(ids, ',').Zip(Numbers(counts, ','), (id, count) => new CBagItem { itemId = id, itemNum = count }).ToList());
                // The id is the position from 1, not a number from the row.
                return [.. Numbers(row.StarNeedCount, '|').Zip(goods, (stars, items) => (stars, items))
                    .Select((gift, index) => new CityGift(index + 1, gift.stars, gift.items))];
            }
        }
    }

    /// <summary>A kit or city without its number asks for more than anybody has.</summary>
    private static CityCondition ToCondition(CityConditionKind kind, List<int> value) =>
        new(kind, value.ElementAtOrDefault(0), value.Count > 1 ? value[1] : int.MaxValue);

    /// <summary>
    /// Empty parts vanish, so later numbers move up, while unreadable ones keep their place as 0:
    /// "3,,x" gives 3 and 0.
    /// </summary>
    private static List<int> Numbers(string cell, char separator) => [.. cell.Split(separator)
        .Where(part => part != "").Select(part => int.TryParse(part, CultureInfo.InvariantCulture, out var number) ? number : 0)];
}
