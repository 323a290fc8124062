/*
 * Draws one reward cell, as a model or as goods by the type of the reward, and asks the exchange
 * to explain it when tapped. Show must run first, as it stores the reward and the panel that the
 * tap needs.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Protocol;

namespace Brenvale.Game.Tower;

/// <summary>One reward of a step of the token exchange: goods, or a model of the tower's kit.</summary>
public sealed class TowerTokenRewardItem : Component
{
    private TowerRewardData? reward;
    private TowerTokenExchange? exchange;

    public RewardPicture Picture = null!;
    public Text NumText = null!;
    public SceneObject AlreadyOwnObj = null!;

    public void Show(TowerRewardData shown, TowerTokenExchange panel)
    {
        (reward, exchange) = (shown, panel);
        var isLevel = reward.type == TowerRewardData.Level;
        if (isLevel) Picture.ShowLevel((PuzzleName)reward.goodId);
        else Picture.ShowGoods((GoodsType)reward.goodId);
        // A model has no amount, so its text is cleared; cells may have shown goods before.
        NumText.Text = isLevel ? "" : Texts.Times(reward.goodSum);
        // Goods never carry the mark, since only a model can be unlocked.
        AlreadyOwnObj.SetActive(isLevel && PlayerDataManager.Instance.GetIsUnlocked((PuzzleName)reward.goodId));
    }

    private void OnExplain()
    {
        // Passes its own object along, so that the tip can refer to this cell. Before Show nothing
        // happens.
        if (reward is not null) exchange.OrNone()?.Explain(Owner, reward);
    }
}
