/*
 * Fills one cell for each item won and closes on a touch of the background. OnBgClick only closes;
 * the follow-up in Data.OnClosed runs from OnClosedByPlayer.
 */
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Hub;

/// <summary>Shows goods that were won until the player touches the screen.</summary>
public sealed class WonGoodsPanel : DrawPanel<WonGoods>
{
    public CommonRewardInfoItem Reward = null!;

    protected override void OnStart()
    {
        Reward.ShowCopies(Data.Goods, (cell, item) => cell.ShowGoods((GoodsType)item.itemId, Texts.Times(item.itemNum)));
        HomeUi.PlaySound("reward");
    }

    protected override void OnClosedByPlayer() => Data.OnClosed();

    private void OnBgClick() => Close();
}
