using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Game.SecondWorld;

/// <summary>Lists the three kinds of treasure boxes and what is in them.</summary>
public sealed class TreasureBoxInfoPanel : Component
{
    /// <summary>The hidden first reward of each box, from gold to blue.</summary>
    public List<CommonRewardInfoItem> Rewards = [];

    protected override void OnStart()
    {
        var rows = LocalModelManager.Instance.WorldTwoLevelConfig_WorldTwoChest.GetAllBeans();
        foreach (var (index, reward) in Rewards.Index())
        {
            var box = (int)TreasureBoxType.Gold + index;
            reward.ShowCopies(
                rows.Where(row => row.ChestRare == box),
                (copy, row) => copy.ShowGoods((GoodsType)row.ChestGood, Texts.Times(row.ChestNum)));
        }
    }

    private void OnCloseBtnCallBack() => UIManager.Instance.HideUI(GameState.TreasureBoxInfoPanel);
}
