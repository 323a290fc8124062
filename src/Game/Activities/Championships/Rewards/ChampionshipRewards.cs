using Brenvale.Game.Activities.Hub;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Championships;

/// <summary>Shows what the player has won: first the list, then the boxes one by one.</summary>
internal static class ChampionshipRewards
{
    private static UIManager Ui => UIManager.Instance;

    /// <summary>Shows all that a visit tells of: token rewards, the last places, and coins for spare materials.</summary>
    public static void ShowVisit(ChampionshipsConfigData data, Action onDone)
    {
        void ShowCoins()
        {
            onDone();
            if (data.goldNum > 0) Ui.ShowUI(GameState.ChampionshipsCompensationPanel, UIGroup.SECOND);
        }

        // An unclaimed reward can be of an earlier period than the last one, in which the player may have had no place.
        var place = data.preRank > 0 ? Texts.Get(TextId.LastPlace, data.preRank) : "";
        void ShowPlaces() => Show(
            data.rankRewardList, CommonRewardPanelType.ChampShipRankReward, TextId.RankingRewards, ShowCoins, place);

        Show(data.tokenRewardList, CommonRewardPanelType.ChampShipTokenReward, TextId.TokenRewards, ShowPlaces);
    }

    /// <param name="onDone">Runs at once when there is nothing to show.</param>
    public static void Show(
        ChampionshipsAutoRewardData? reward, CommonRewardPanelType type, int title, Action onDone, string tip = "")
    {
        if (reward is null || reward.IsEmpty())
        {
            onDone();
            return;
        }

        Ui.ShowUIWithInputData(GameState.CommonRewardInfoPanel, UIGroup.SECOND, new CommonRewardInfoParam
        {
            CommonRewardInfoDatas = [.. Merge(reward.goodsItemList), .. reward.boxDataList.Select(Describe)],
            CommonRewardCallBack = _ => OpenBoxes(reward.boxDataList, onDone),
            RewardPanelType = type,
            TitleStr = Texts.Get(title),
            TipsStr = tip,
            IsShowTips = tip != "",
        });
    }

    /// <summary>One entry for each kind of goods, in the order of their first appearance.</summary>
    public static IEnumerable<CommonRewardInfoData> Merge(IEnumerable<CBagItem> goods) => goods.GroupBy(item => item.itemId)
        .Select(kind => new CommonRewardInfoData(CommonRewardInfoType.Goods, kind.Key, kind.Sum(item => item.itemNum)));

    private static CommonRewardInfoData Describe(ChampionshipsBoxData box) =>
        new(CommonRewardInfoType.Box, box.id, 1, box.boxRewardList);

    private static void OpenBoxes(List<ChampionshipsBoxData> boxes, Action onDone)
    {
        if (boxes.Count == 0) onDone();
        else Ui.ShowUIWithInputData(GameState.ChampionshipsBoxRewardPanel, UIGroup.SECOND, new ChampionshipBoxes(boxes, onDone));
    }
}
