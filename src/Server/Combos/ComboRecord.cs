/*
 * Turns a challenge, its rules and the player's goods into the one record that answers the changes
 * in ComboMessages. Of reads the status once and hands it to PriceOf and ListOf, so that status,
 * price and item list agree within a record. HasSomethingToDo also serves ComboMessages.Describe,
 * so the red point follows the same rule in both places.
 */
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Describes a player's combo challenge in the record that the game reads.</summary>
internal static class ComboRecord
{
    private const int ShowsPack = 2;

    public static CombosPopGlobalData Of(Player player, ComboChallenge challenge)
    {
        var (items, rules, status) = (challenge.Items, challenge.Rules, challenge.Status);
        var (levels, won) = (challenge.KitLevels, challenge.WonLevels);
        // levelNo and challengesProgres count from 1 and stop at their maximum: with 4 runs per
        // model, 0 runs show as 1, and 4 runs as 4 instead of 5. When Level is 0, levelId falls
        // back to the last level of the kit, or to 0 if the kit has none.
        return new()
        {
            activityId = 25,
            openState = (int)challenge.Round.State,
            redPoint = HasSomethingToDo(challenge) ? 1 : 0,
            diamond = player.Goods.Count(Goods.Diamond),
            coin = player.Goods.Count(Goods.Coin),
            curLike = items.Likes,
            likeMaxNum = rules.ModelCost.Likes,
            curHeart = items.Hearts,
            heartMaxNum = rules.ModelCost.Hearts,
            curStar = items.Stars,
            starMaxNum = rules.ModelCost.Stars,
            freeTicketTimes = challenge.FreeEntriesLeft,
            freeTicketTimesMax = rules.FreeEntries,
            diamondBuyLeftTimes = challenge.PaidEntriesLeft,
            diamondBuyLeftTimesMax = rules.PaidEntries,
            buyTicketDiamondNum = rules.EntryPrice,
            likeToCoin = rules.LeftoverCoins.Likes,
            heartToCoin = rules.LeftoverCoins.Hearts,
            starToCoin = rules.LeftoverCoins.Stars,
            unlockLevelId = won,
            levelNo = Math.Min(won.Count + 1, levels.Count),
            maxLevelNo = levels.Count,
            challengesProgres = Math.Min(challenge.State.Runs + 1, rules.RunsPerModel),
            levelId = challenge.Level > 0 ? challenge.Level : levels.LastOrDefault(),
            levelExchangeStatus = status,
            moneyBuyPropsList = PriceOf(challenge, status),
            propsPurchasedList = ListOf(challenge, status),
            adsFreeTimes = challenge.VideosLeft,
            showGift = ShowsPack,
        };
    }

    /// <summary>
    /// Without a level above 0, neither free entries nor a Ready status count. Paid entries that
    /// are left do not matter here.
    /// </summary>
    public static bool HasSomethingToDo(ComboChallenge challenge) =>
        challenge.Level > 0 && (challenge.FreeEntriesLeft > 0 || challenge.Status == CombosExchangeStatus.Ready);

    private static List<CombosPopRewardData> PriceOf(ComboChallenge challenge, CombosExchangeStatus status) => status switch
    {
        CombosExchangeStatus.LacksItems => [new(1, challenge.PriceOfMissing)],
        CombosExchangeStatus.LacksStars => [new(2, challenge.PriceOfMissing)],
        _ => [],
    };

    /// <summary>
    /// ToList drops counts of 0, so 2 hearts and 1 star missing give two entries. Ready without a
    /// trade gives an empty list.
    /// </summary>
    private static List<CombosPopItemData> ListOf(ComboChallenge challenge, CombosExchangeStatus status) => status switch
    {
        CombosExchangeStatus.LacksItems or CombosExchangeStatus.LacksStars => challenge.Missing.ToList(),
        CombosExchangeStatus.Ready when challenge.Trade is { } trade => [trade.Given, trade.Received],
        _ => [],
    };
}
