using System.Collections.Frozen;
using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Player;
using Brenvale.Game.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Hub;

/// <summary>What the server has paid because an event had ended, until the player has seen it.</summary>
internal static class RoundRewards
{
    private static readonly StoredText unseen = new("RoundRewards");

    private static readonly FrozenDictionary<ActivityOpenStateType, int> names = new Dictionary<ActivityOpenStateType, int>
    {
        [ActivityOpenStateType.Tower] = TextId.SkyTower,
        [ActivityOpenStateType.LimitedCollect] = TextId.TravelCollection,
        [ActivityOpenStateType.SevenSign] = TextId.SevenDaysGifts,
        [ActivityOpenStateType.Festival] = TextId.FestivalTime,
        [ActivityOpenStateType.PetHomeBattle] = TextId.HomeSeason,
    }.ToFrozenDictionary();

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    private static List<RoundReward> Unseen => unseen.ReadRecord<List<RoundReward>>() ?? [];

    public static void Keep(OverAllActivityOpenStateRetDataConfig record)
    {
        if (record.payout.Count == 0) return;

        var type = (ActivityOpenStateType)record.activityType;
        foreach (var level in record.payout.Where(reward => reward.rewardType == FestivalRewardType.Level)) Unlock(level.typeId);
        unseen.Value = Json.Write(Unseen.Concat(record.payout.Select(reward => new RoundReward(type, Describe(reward)))).ToList());
    }

    /// <summary>Shows the rewards of one event; false when there is nothing new.</summary>
    /// <param name="only">The event; any unless given.</param>
    public static bool TryShow(ActivityOpenStateType? only = null)
    {
        var all = Unseen;
        if (all.Find(reward => only is null || reward.Activity == only) is not { Activity: var type }) return false;

        var rest = all.FindAll(reward => reward.Activity != type);
        unseen.Value = rest.Count > 0 ? Json.Write(rest) : "";
        UIManager.Instance.ShowUIWithInputData(GameState.CommonRewardInfoPanel, UIGroup.SECOND, new CommonRewardInfoParam
        {
            CommonRewardInfoDatas = [.. all.Except(rest).Select(reward => reward.Reward)],
            TitleStr = Texts.Get(names.GetValueOrDefault(type, TextId.RewardTitle)),
            IsShowTips = true,
            TipsStr = Texts.Get(TextId.RoundPaid),
        });
        return true;
    }

    private static CommonRewardInfoData Describe(SpringRewardItemData reward) => new(
        reward.rewardType switch
        {
            FestivalRewardType.Level => CommonRewardInfoType.Puzzle,
            FestivalRewardType.Head => CommonRewardInfoType.Head,
            FestivalRewardType.Frame => CommonRewardInfoType.Frame,
            _ => CommonRewardInfoType.Goods,
        },
        reward.typeId, reward.typeValue);

    private static void Unlock(int level)
    {
        if (!Player.GetIsUnLock((PuzzleName)level)) Player.SetUnLockState((PuzzleName)level, true);
    }

    private sealed record RoundReward(ActivityOpenStateType Activity, CommonRewardInfoData Reward);
}
