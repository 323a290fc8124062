/*
 * Fills its list, title and tips from a CommonRewardInfoParam and runs that param's callback on
 * closing. For the championships' rank reward a receive button replaces the hint to continue, and
 * the panel closes with the callback only after the server has accepted the claim.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Championships;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Hub;

/// <summary>Lists what the player got; for the championships' rank reward it also claims it.</summary>
public sealed class CommonRewardInfoPanel : DataPanelBase
{
    public CommonRewardInfoItem Reward = null!;
    public SceneObject TitleRibbon = null!;
    public Text TitleText = null!;
    public Text TipsText = null!;
    public SceneObject ReceiveBtn = null!;
    public SceneObject ContinueText = null!;

    private CommonRewardInfoParam? param;

    public override void Init(object? data)
    {
        if (data is not CommonRewardInfoParam input) return;

        param = input;
        TitleRibbon.SetActive(input.IsShowTitle);
        TipsText.Owner.SetActive(input.IsShowTips);
        (TitleText.Text, TipsText.Text) = (input.TitleStr, input.TipsStr);
        ReceiveBtn.SetActive(input.RewardPanelType == CommonRewardPanelType.ChampShipRankReward);
        ContinueText.SetActive(!ReceiveBtn.ActiveSelf);

        var isBox = input.CommonRewardInfoDatas.ToLookup(reward => reward.itemType == CommonRewardInfoType.Box);
        // All boxes share one cell at the end of the list: goods, box, goods, box gives two cells
        // of goods and one box cell with a count of 2.
        Reward.ShowCopies(isBox[false].Concat(isBox[true].TakeLast(1)), (cell, reward) => cell.Init(reward, isBox[true].Count()));
        HomeUi.PlaySound("reward");
    }

    public override void Reset()
    {
    }

    public void OnBgClick()
    {
        // A tap on the background claims as well, so the rank reward cannot be skipped that way.
        if (ReceiveBtn.ActiveSelf) OnReceiveBtnClick();
        else Close();
    }

    public void OnReceiveBtnClick() => ChampionshipsManager.Instance.RequestGetRankRewardData(reply =>
    {
        // The panel may be gone when the reply comes. Giving up after a failure hides it without
        // running the callback.
        if (this != null && ActivityDialogs.Accept(reply, Hide)) Close();
    });

    private static void Hide() => UIManager.Instance.HideUI(GameState.CommonRewardInfoPanel);

    private void Close()
    {
        Hide();
        param?.CommonRewardCallBack?.Invoke(param.RewardPanelType);
    }
}
