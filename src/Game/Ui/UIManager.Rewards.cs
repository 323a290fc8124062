using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Player;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Ui;

/// <summary>Short ways to rewards and purchases.</summary>
public sealed partial class UIManager
{
    /// <summary>Lists what the player got.</summary>
    public void ShowCommonRewardPanel(List<CBagItem?>? rewardList, Action<CommonRewardPanelType>? onCommonRewardPanelCloseAction = null)
    {
        if (rewardList is not { Count: > 0 }) return;
        var rewards = rewardList.OfType<CBagItem>().Select(item => new CommonRewardInfoData(CommonRewardInfoType.Goods, item.itemId, item.itemNum));
        ShowUIWithInputData(GameState.CommonRewardInfoPanel, UIGroup.SECOND, new CommonRewardInfoParam
        {
            CommonRewardInfoDatas = [.. rewards],
            CommonRewardCallBack = onCommonRewardPanelCloseAction,
        });
    }

    public void ShowAnimation(ShowAnimationData? data)
    {
        if (data is null) return;
        ShowAnimation(
            data.commonAnimationTypes, data.endPos, data.uiGroup, data.finishAction, data.spArr, data.numArr, canvasOrder: data.canvasOrder);
    }

    /// <summary>Lets rewards fly to where they are counted.</summary>
    /// <param name="endPos">Where each kind flies to, in the world.</param>
    /// <param name="finishAction">Runs for every kind that has arrived, all in one frame.</param>
    /// <param name="spArr">Other pictures than the kinds' own.</param>
    /// <param name="numArr">How many of a kind are seen at the most.</param>
    public void ShowAnimation(
        List<CommonAnimationType> commonAnimationTypes,
        List<Vector3> endPos,
        UIGroup group = UIGroup.FIRST,
        Action? finishAction = null,
        List<Sprite>? spArr = null,
        List<int>? numArr = null,
        bool isChangeZorder = false,
        int canvasOrder = 0) => Show<CommonAnimation>(GameState.CommonAnimationDialog, group)?.InitAnimation(
            commonAnimationTypes, endPos, finishAction, spArr, numArr, isChangeZorder, canvasOrder);

    /// <summary>How goods look while they fly.</summary>
    public CommonAnimationType GetAnimationTypeByGoodsType(GoodsType goodsType) => GoodsAnimations.Of(goodsType);

    /// <summary>Shows an animated text for a while.</summary>
    public void ShowDynamicAni(DynamicAnimationData data, UIGroup group = UIGroup.SECOND) =>
        Show<DynamicAniPanel>(GameState.DynamicAniPanel, group)?.Init(data);

    /// <summary>Sells one product for money.</summary>
    public void ShowCommonBuy(CommonBuyData data, UIGroup group = UIGroup.SECOND) =>
        Show<CommonBuyPanel>(GameState.CommonBuyPanel, group)?.Init(data);

    /// <summary>Sells some goods for money.</summary>
    public void ShowCommonBuyGoodsDialog(
        Action? buySuccessCallBack = null,
        Action? closeCallBack = null,
        PayProductEnum payProduct = 0,
        GoodsType goodsType = 0,
        int buyNum = 0,
        bool isShowTitle = true,
        string titleText = "",
        PushScene pushScene = PushScene.None,
        UIGroup group = UIGroup.SECOND) => Show<BuyGoodsDialog>(GameState.BuyGoodsDialog, group)?.Init(
            buySuccessCallBack, closeCallBack, payProduct, goodsType, buyNum, isShowTitle, titleText, pushScene);

    /// <summary>Offers the month card within an activity.</summary>
    public void ShowActivityVip(VipEnterType type, UIGroup group = UIGroup.SECOND) =>
        Show<PuzzleModelVipPanel>(GameState.PuzzleModelVipPanel, group)?.Init(type);

    /// <summary>Turns the open store to some goods; it never opens the store.</summary>
    public void UpdateStoreUI(
        GoodsType goodsType, bool isWait = true, GameState fromGameState = GameState.NONE, UIGroup fromGrop = UIGroup.SECOND)
    {
        if (GetObjByGameState(GameState.StorePanel).OrNone()?.Get<StorePanel>() is not { } store) return;
        store.SetFromUIState(fromGameState, fromGrop);
        store.OnProductTypeChanged(goodsType, isWait);
    }

    /// <summary>One request to let rewards fly; see <see cref="ShowAnimation(List{CommonAnimationType}, List{Vector3}, UIGroup, Action?, List{Sprite}?, List{int}?, bool, int)"/>.</summary>
    public sealed class ShowAnimationData
    {
        public List<CommonAnimationType> commonAnimationTypes = [];
        public List<Vector3> endPos = [];
        public UIGroup uiGroup = UIGroup.FIRST;
        public Action? finishAction;
        public List<Sprite>? spArr;
        public List<int>? numArr;
        public int canvasOrder;
    }
}
