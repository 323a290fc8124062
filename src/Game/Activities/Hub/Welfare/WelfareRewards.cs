/*
 * Turns the reward text of a table row into goods with counts, and grants them. Parse runs when a
 * welfare item is created. Grant sends the goods named in IsBookedByServer in one call and waits
 * for the answer: a refusal leads to onFailed alone, while success passes all rewards through
 * WinReward and then calls onGranted.
 */
using System.Globalization;
using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Activities.Workshop;
using Brenvale.Game.Characters;

namespace Brenvale.Game.Activities.Hub;

/// <summary>Reads and grants the rewards of welfare items.</summary>
internal static class WelfareRewards
{
    private const int Scene = 20;
    private const int CoinsForLateTickets = 20;
    private const int Alice = 2;

    /// <summary>Reads "goods_count" joined by commas, and skips whatever is not two numbers.</summary>
    public static OrderedDictionary<GoodsType, int> Parse(string? text)
    {
        // "3_50,7,x_2" leaves only goods 3 with count 50. If goods appear twice, the later count
        // replaces the earlier one and keeps its place.
        OrderedDictionary<GoodsType, int> rewards = [];
        foreach (var entry in (text ?? "").Split(','))
        {
            if (entry.Split('_') is [var type, var number] && IsNumber(type, out var goods) && IsNumber(number, out var count))
                rewards[(GoodsType)goods] = count;
        }

        return rewards;

        static bool IsNumber(string part, out int value) => int.TryParse(part, CultureInfo.InvariantCulture, out value);
    }

    /// <summary>The server books the common goods first; the activities' own goods follow on the device.</summary>
    public static void Grant(OrderedDictionary<GoodsType, int> rewards, Action onGranted, Action onFailed)
    {
        var booked = rewards.Where(reward => IsBookedByServer(reward.Key))
            .Select(reward => new GoodsChangeData { Type = reward.Key, ChangeNum = reward.Value, Scene = Scene });
        // The call is made even if none of the rewards is to be booked, because the device's part
        // hangs on its callback.
        PlayerDataManager.Instance.AddMulGoods(booked, isAdded =>
        {
            if (!isAdded)
            {
                onFailed();
                return;
            }

            // Booked goods come through here as well, so their cases in WinReward must not book
            // them a second time.
            foreach (var (goods, count) in rewards) WinReward(goods, count);
            onGranted();
        }, isClaimedInCallback: true);
    }

    /// <summary>
    /// Goods added here need a look at WinReward too, which handles them again after the booking.
    /// </summary>
    private static bool IsBookedByServer(GoodsType goods) =>
        goods is GoodsType.Diamond or GoodsType.Coin or GoodsType.Tip or GoodsType.Delay or GoodsType.ALICE_First_Piece
            or GoodsType.WorkShopTicket or GoodsType.WorkShopFlower;

    private static void WinReward(GoodsType goods, int count)
    {
        switch (goods)
        {
            // The guards hold only once the activity has finished; until then these tickets reach
            // the default branch. Both labels share the payment in coins.
            case GoodsType.ClimbTowerFramentTicket when ClimbTowerFragmentActivityManager.Instance.IsFinished():
            case GoodsType.ClimbTowerDiversifiedTicket when ClimbTowerDiversifiedActivityManager.Instance.IsFinished():
                PlayerDataManager.Instance.AddGoods(GoodsType.Coin, CoinsForLateTickets, scene: Scene);
                break;
            // The booking has already covered the flowers, so nothing is left to do.
            case GoodsType.WorkShopFlower:
                break;
            case GoodsType.WorkShopTicket:
                // The tickets are booked by now; this only tells listeners about them.
                WorkShopManager.Instance.TicketsGained.Raise();
                break;
            case GoodsType.ALICE_First_Piece:
                CharacterDataManager.Instance.ChangeCharacterPieceCountById(Alice, count);
                break;
            default:
                GoodsTeams.GrantByFeature(goods, count);
                break;
        }
    }
}
