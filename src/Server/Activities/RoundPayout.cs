using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>What a player got because a round had ended, until the game knows it.</summary>
internal static class RoundPayout
{
    /// <summary>Closes a round and notes which goods and levels that has brought.</summary>
    /// <param name="token">The activity's own goods, which are worth nothing after its end.</param>
    public static void Note(Player player, ActivityOpenStateType type, int round, int token, Action close)
    {
        var (goods, levels) = (player.Goods.AllGained(), LevelsOf(player));
        player.Goods.ChangeAside(close);
        Keep(player, type, round,
        [
            .. LevelsOf(player).Except(levels).Select(level => new SpringRewardItemData(0, level, FestivalRewardType.Level, 1)),
            .. player.Goods.AllGained()
                .Select(gain => StoreGoods.Item(gain.Key, (int)(gain.Value - goods.GetValueOrDefault(gain.Key))))
                .Where(item => item.itemNum > 0 && item.itemId != token && player.Goods.Count(item.itemId) > 0)
                .Select(item => new SpringRewardItemData(0, item.itemId, FestivalRewardType.Goods, item.itemNum)),
        ]);
    }

    /// <summary>Adds what is neither counted as goods nor a level, such as heads and buffs.</summary>
    public static void Add(Player player, ActivityOpenStateType type, int round, IEnumerable<SpringRewardItemData> rewards) =>
        Keep(player, type, round, [.. rewards.Where(reward => reward.rewardType != FestivalRewardType.Level)]);

    /// <summary>Tells the game, with the new counts of the goods. What got lost with a reply is told again.</summary>
    /// <param name="known">The last round whose payout the game has kept.</param>
    public static void Tell(Player player, int known, OverAllActivityOpenStateRetDataConfig record)
    {
        var type = (ActivityOpenStateType)record.activityType;
        record.payout = Of(player, type);
        if (record.payout.RemoveAll(reward => reward.id <= known) > 0)
        {
            player.Keep(NameOf(type), record.payout);
            player.Keep(KnownOf(type), new PaidPeriods { Period = known });
        }

        if (record.payout.Count == 0) return;

        record.changeItemList =
        [
            .. record.changeItemList.UnionBy(
                record.payout.Where(reward => reward.rewardType == FestivalRewardType.Goods)
                    .Select(reward => player.Goods.Total(reward.typeId)),
                item => item.itemId),
        ];
        player.Goods.NoteTold(record.changeItemList.Select(item => item.itemId));
    }

    private static void Keep(Player player, ActivityOpenStateType type, int round, List<SpringRewardItemData> rewards)
    {
        if (rewards.Count == 0) return;

        // A round that is paid again, after a clock that was ahead, needs a number that the game does not know yet.
        var id = Math.Max(round, player.Note<PaidPeriods>(KnownOf(type)).Period + 1);
        player.Keep(NameOf(type), Of(player, type).Concat(rewards.Select(reward => reward with { id = id })).ToList());
    }

    private static string NameOf(ActivityOpenStateType type) => $"round payout/{type}";

    private static string KnownOf(ActivityOpenStateType type) => $"round payout/{type}/known";

    private static List<SpringRewardItemData> Of(Player player, ActivityOpenStateType type) =>
        player.Note<List<SpringRewardItemData>>(NameOf(type));

    private static HashSet<int> LevelsOf(Player player) => [.. Unlocks.Of(player).Levels.Select(level => level.id)];
}
