/*
 * The panel asks the manager for the reward config at its start and makes one row for each entry
 * of the reply. Each row gets Explain, which answers a tap on a reward.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.SecondWorld;

namespace Brenvale.Game.Activities.Championships;

/// <summary>The rewards for all places.</summary>
public sealed class ChampionshipsRankRewardPanel : Component
{
    public ChampionshipsRankRewardItem Row = null!;
    public RewardTip Tip = null!;

    protected override void OnStart() => ChampionshipsManager.Instance.RequestRankConfigData(reply =>
    {
        // The reply can arrive after the panel is destroyed, hence the check on this before
        // anything is touched.
        if (this != null && ActivityDialogs.Accept(reply, OnCloseBtnClick))
            Row.ShowCopies(reply.Data!.configList, (row, places) => row.Show(places, Explain));
    });

    private void Explain(SceneObject cell, GoodsType goods)
    {
        // A championship box opens its own description panel; other goods get the tip at the cell.
        if (goods == GoodsType.Championships_Box) UIManager.Instance.ShowUI(GameState.ChampionshipsBoxDescPanel, UIGroup.SECOND);
        else Tip.Explain(cell, GoodItemsManager.Instance.GetIconName(goods), GoodItemsManager.Instance.GetGoodsDescription(goods));
    }

    private void OnCloseBtnClick() => HomeUi.Close(GameState.ChampionshipsRankRewardPanel);
}
