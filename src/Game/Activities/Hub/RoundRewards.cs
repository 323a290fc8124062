/*
 * Holds what the server paid for ended events in stored text until a reward panel has shown it.
 * Keep takes a server record, drops rewards whose ids were kept before, unlocks levels at once and
 * appends the rest to the stored list. TryShow takes the entries of one activity out of that list
 * and opens the panel with them. Both read the list through Unseen and write it back whole, while
 * a separate stored number for each activity remembers the highest id already kept.
 */
using System.Collections.Frozen;
using Brenvale.Engine;
using Brenvale.Game.Activities.Festival;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Hub;

/// <summary>What the server has paid because an event had ended, until the player has seen it.</summary>
internal static class RoundRewards
{
    private static readonly StoredText unseen = new("RoundRewards");

    /// <summary>
    /// Panel titles by activity; a type without an entry gets the general reward title in TryShow.
    /// </summary>
    private static readonly FrozenDictionary<ActivityOpenStateType, int> names = new Dictionary<ActivityOpenStateType, int>
    {
        [ActivityOpenStateType.Tower] = TextId.SkyTower,
        [ActivityOpenStateType.LimitedCollect] = TextId.TravelCollection,
        [ActivityOpenStateType.SevenSign] = TextId.SevenDaysGifts,
        [ActivityOpenStateType.Festival] = TextId.LanternFestival,
        [ActivityOpenStateType.PetHomeBattle] = TextId.HomeSeason,
        [ActivityOpenStateType.Anniversary] = TextId.ArenaParade,
    }.ToFrozenDictionary();

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    /// <summary>
    /// Reads the stored text at each use, with an empty list in place of null; a caller has to
    /// write its changed list back to unseen.
    /// </summary>
    private static List<RoundReward> Unseen => unseen.ReadRecord<List<RoundReward>>() ?? [];

    /// <summary>The last round whose rewards have been kept. The server tells of later ones again and again.</summary>
    public static StoredInt LastRound(ActivityOpenStateType type) => new($"RoundRewards_{type}");

    public static void Keep(OverAllActivityOpenStateRetDataConfig record)
    {
        var type = (ActivityOpenStateType)record.activityType;
        var last = LastRound(type);
        // With a last value of 5, ids 4 to 7 leave only 6 and 7, and the last value then becomes
        // 7.
        var rewards = record.payout.FindAll(reward => reward.id > last.Value);
        // Max below throws on an empty list, so nothing may go on without a new reward.
        if (rewards.Count == 0) return;

        // Levels are unlocked here and not when shown, so they also reach a player whose news is
        // left out below.
        foreach (var level in rewards.Where(reward => reward.rewardType == FestivalRewardType.Level)) Unlock(level.typeId);
        var news = rewards.Select(reward => new RoundReward(type, Describe(reward)));
        // News that is left out here is not listed later either, because the last id moves on
        // regardless.
        if (HasMet(type)) unseen.Value = Json.Write(Unseen.Concat(news).ToList());
        // Set after the other steps, so that rewards pass the filter again if one of those throws.
        last.Value = rewards.Max(reward => reward.id);
    }

    /// <summary>Shows the rewards of one event; false when there is nothing new.</summary>
    /// <param name="only">The event; any unless given.</param>
    public static bool TryShow(ActivityOpenStateType? only = null)
    {
        var all = Unseen;
        // Find gives null when nothing matches, and the pattern then fails. Keep appends, so
        // without a given event the one stored first has its turn.
        if (all.Find(reward => only is null || reward.Activity == only) is not { Activity: var type }) return false;

        var shown = all.FindAll(reward => reward.Activity == type).ConvertAll(reward => reward.Reward);
        var rest = all.FindAll(reward => reward.Activity != type);
        // One call removes one activity only; those of other activities wait for the next call.
        unseen.Value = rest.Count > 0 ? Json.Write(rest) : "";
        UIManager.Instance.ShowUIWithInputData(GameState.CommonRewardInfoPanel, UIGroup.SECOND, new CommonRewardInfoParam
        {
            CommonRewardInfoDatas = [.. shown.GroupBy(reward => (reward.itemType, reward.itemId)).Select(Join)],
            TitleStr = Texts.Get(names.GetValueOrDefault(type, TextId.RewardTitle)),
            IsShowTips = true,
            TipsStr = Texts.Get(TextId.RoundPaid),
        });
        return true;
    }

    /// <summary>Whoever has no entrance to the festival yet would only wonder about its end.</summary>
    private static bool HasMet(ActivityOpenStateType type) =>
        type != ActivityOpenStateType.Festival || Player.FinishLevelNum >= FestivalEntrance.Models;

    /// <summary>
    /// Types without their own case, such as cards, become goods, and CommonRewardInfoItem then
    /// picks the look by the goods' subtype.
    /// </summary>
    private static CommonRewardInfoData Describe(SpringRewardItemData reward) => new(
        reward.rewardType switch
        {
            FestivalRewardType.Level => CommonRewardInfoType.Puzzle,
            FestivalRewardType.Head => CommonRewardInfoType.Head,
            FestivalRewardType.Frame => CommonRewardInfoType.Frame,
            _ => CommonRewardInfoType.Goods,
        },
        reward.typeId, reward.typeValue);

    /// <summary>Two rounds may have paid the same goods. Of a buff, the highest level counts.</summary>
    private static CommonRewardInfoData Join(IGrouping<(CommonRewardInfoType Type, int Id), CommonRewardInfoData> same)
    {
        var counts = same.Select(reward => reward.itemNum);
        var isBuff = GoodItemsManager.Instance.GetSubType((GoodsType)same.Key.Id) == GoodsSubType.Common_Buffer;
        // Counts of 3 and 5 become 8 for plain goods but 5 for a buff, whose number is its level.
        return same.First() with { itemNum = isBuff ? counts.Max() : counts.Sum() };
    }

    private static void Unlock(int level)
    {
        if (!Player.GetIsUnlocked((PuzzleName)level)) Player.SetUnlockState((PuzzleName)level, true);
    }

    /// <summary>
    /// Goes into the stored text as JSON, so a change of its shape also concerns lists stored
    /// earlier.
    /// </summary>
    private sealed record RoundReward(ActivityOpenStateType Activity, CommonRewardInfoData Reward);
}
