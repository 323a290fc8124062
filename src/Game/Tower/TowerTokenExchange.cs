/*
 * Shows the steps at which Sky Tower tokens earn rewards, and takes them. Init receives the steps,
 * draws the kit and the token count, fills the rows and scrolls to the step that matters now. A
 * row calls Take, whose reply brings a new list for Refresh, after which the rewards are shown.
 * Rewards in the rows call Explain for their tip. The list must be in rising order of tokens,
 * since each row measures its progress from the step before.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Game.SecondWorld;
using Brenvale.Protocol;

namespace Brenvale.Game.Tower;

/// <summary>The rewards for tokens of the Sky Tower. Its data are the steps.</summary>
public sealed class TowerTokenExchange : DataPanelBase
{
    private const float StepHeight = 150;

    private List<TowerScoreData> steps = [];

    public Text TokenText = null!;
    public RewardPicture KitPicture = null!;
    public Text KitName = null!;
    public ScrollView Steps = null!;
    public TowerTokenTaskItem Step = null!;
    public RewardTip Tip = null!;

    private static TowerDataManager Towers => TowerDataManager.Instance;

    private static int Tokens => PlayerDataManager.Instance.GetGoods(GoodsType.Tower_Token);

    public override void Init(object? data)
    {
        if (data is not List<TowerScoreData> list) return;

        var kit = (Kit)Towers.GetLevelKitId();
        KitPicture.ShowKit(kit);
        KitName.Text = PlayerDataManager.Instance.GetKitDataById(kit) is { } known ? Texts.Get(known.KitNameID) : "";
        TokenText.Text = Texts.Number(Tokens);
        Refresh(list);
        // Comes after Refresh, which sets the steps that it searches. Taking a step later doesn't
        // scroll, so the list stays where the player left it.
        ScrollToStep();
    }

    public override void Reset()
    {
    }

    private void Refresh(List<TowerScoreData> list)
    {
        steps = list;
        Step.ShowCopies(steps.Index(), (row, step) =>
            row.Show(step.Item, step.Index == 0 ? 0 : steps[step.Index - 1].exchageNum, Tokens, this));
    }

    internal void Explain(SceneObject cell, TowerRewardData reward)
    {
        // The same id is read both ways, but only the reading that fits the type is used below.
        var (goods, level) = ((GoodsType)reward.goodId, (PuzzleName)reward.goodId);
        if (reward.type == TowerRewardData.Level) Tip.Explain(cell, LevelNames.Of(level), "", reward.goodId);
        else Tip.Explain(cell, GoodItemsManager.Instance.GetIconName(goods), GoodItemsManager.Instance.GetGoodsDescription(goods));
    }

    /// <summary>The first step that can be taken is in sight, or the next one.</summary>
    private void ScrollToStep()
    {
        var index = steps.FindIndex(step => step.status == TowerTokenTaskStatus.CanReceive);
        // Index stays -1 when all steps are received, and the position is then left alone.
        if (index < 0) index = steps.FindIndex(step => step.status == TowerTokenTaskStatus.UnReceive);
        // The part that can be scrolled: 10 steps in a viewport of 600 leave 1500 - 600 = 900. At
        // 0 or less everything fits.
        var height = steps.Count * StepHeight - Steps.Viewport!.Height;
        // Position 1 is the top. One step above the target stays in sight: index 4 of those 10
        // gives 1 - 450 / 900 = 0.5. Near the end the clamp stops at the bottom.
        if (index > 0 && height > 0) Steps.VerticalPosition = 1 - Math.Clamp((index - 1) * StepHeight / height, 0, 1);
    }

    internal void Take(TowerScoreData step) => Towers.TakeStep(step.id, reply =>
    {
        if (IsDestroyed) return;

        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.tower_reward, TowerDataManager.ID, step.id, 1);
        Refresh(reply.towerScoreList);
        // Uses the step that was tapped, which still names its rewards whatever the new list says.
        ShowRewards(step);
    });

    private static void ShowRewards(TowerScoreData step)
    {
        // A model with oldIdAndNewId 0 was not converted into other goods, and gets the panel made
        // for models.
        if (step.towerAwardList.Find(reward => reward is { type: TowerRewardData.Level, oldIdAndNewId: 0 }) is { } model)
        {
            UIManager.Instance.ShowUIWithInputData(
                GameState.CommonRewardKitPanel, UIGroup.SECOND, new CommonRewardKitDataParam((PuzzleName)model.goodId));
            return;
        }

        // A converted reward is shown as the goods it became, with flowerSum as the amount.
        UIManager.Instance.ShowCommonRewardPanel([.. step.towerAwardList.Select(reward => reward.oldIdAndNewId > 0
            ? new CBagItem { itemId = reward.oldIdAndNewId, itemNum = reward.flowerSum }
            : new CBagItem { itemId = reward.goodId, itemNum = reward.goodSum })]);
        if (step.towerAwardList.Find(reward => reward.oldIdAndNewId > 0) is { } converted)
            UIManager.Instance.ShowToast(Texts.Get(TextId.StoreConverted, converted.flowerSum));
    }

    private void OnGotoKitDetailsBtnClick()
    {
        // Set before the kit screen opens, so that it finds the right kit.
        PlayerDataManager.Instance.CurrentKit = (Kit)Towers.GetLevelKitId();
        HomeUi.Close(GameState.TowerTokenExchange, GameState.TowerMainPanel);
        UIManager.Instance.GoTo(GameState.KitInfoPanel);
    }

    private void OnCloseBtnClick() => UIManager.Instance.HideUI(GameState.TowerTokenExchange);
}
