using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;
using Brenvale.Game.Player;
using Brenvale.Game.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Tower;

/// <summary>The rewards of the Sky Tower that were paid because a round had ended, until the player has seen them.</summary>
internal static class TowerRoundRewards
{
    private static readonly StoredText unseen = new("TowerRoundRewards");

    public static void Keep(OverAllActivityOpenStateRetDataConfig record)
    {
        List<CommonRewardInfoData> rewards =
        [
            .. record.settledLevels.Select(level => new CommonRewardInfoData(CommonRewardInfoType.Puzzle, level, 1)),
            .. record.settledRewards.Select(item => new CommonRewardInfoData(CommonRewardInfoType.Goods, item.itemId, item.itemNum)),
        ];
        if (rewards.Count > 0) unseen.Value = Json.Write(rewards);
    }

    /// <summary>False when there is nothing new to show.</summary>
    public static bool TryShow()
    {
        if (unseen.ReadRecord<List<CommonRewardInfoData>>() is not { } rewards) return false;

        unseen.Value = "";
        UIManager.Instance.ShowUIWithInputData(GameState.CommonRewardInfoPanel, UIGroup.SECOND, new CommonRewardInfoParam
        {
            CommonRewardInfoDatas = rewards,
            IsShowTips = true,
            TipsStr = Texts.Get(TextId.TowerRoundPaid),
        });
        return true;
    }
}
