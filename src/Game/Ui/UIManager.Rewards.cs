using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>Shortcuts to rewards and purchases.</summary>
public sealed partial class UIManager
{
    /// <summary>Until the rewards that fly now have reached their counters; 0 when none do.</summary>
    public float SecondsUntilArrival => GetObjByGameState(GameState.CommonAnimationDialog)?.Get<CommonAnimation>()?.SecondsLeft ?? 0;

    public void ShowAnimation(ShowAnimationData? data)
    {
        if (data is null) return;
        ShowAnimation(
            data.CommonAnimationTypes, data.EndPos, data.UiGroup, data.FinishAction, data.SpArr, data.NumArr,
            canvasOrder: data.CanvasOrder);
    }

    /// <summary>Flies rewards to their counters, above all screens and dialogs unless another group is named.</summary>
    /// <param name="endPos">Where each kind flies to, in the world.</param>
    /// <param name="finishAction">Runs for every kind that has arrived, all in one frame.</param>
    /// <param name="spArr">Other pictures than the kinds' own. A single kind shows all of them in turn.</param>
    /// <param name="numArr">How many of a kind are seen at the most.</param>
    public void ShowAnimation(
        List<CommonAnimationType> commonAnimationTypes,
        List<Vector3> endPos,
        UIGroup group = UIGroup.SECOND,
        Action? finishAction = null,
        List<Sprite>? spArr = null,
        List<int>? numArr = null,
        int canvasOrder = 0) => Show<CommonAnimation>(GameState.CommonAnimationDialog, group)?.InitAnimation(
            commonAnimationTypes, endPos, finishAction, spArr, numArr, canvasOrder);

    /// <summary>How goods look while they fly.</summary>
    public CommonAnimationType GetAnimationTypeByGoodsType(GoodsType goodsType) => GoodsAnimations.Of(goodsType);

    /// <summary>Shows an animated text for a while.</summary>
    public void ShowDynamicAni(DynamicAnimationData data, UIGroup group = UIGroup.SECOND) =>
        Show<DynamicAniPanel>(GameState.DynamicAniPanel, group)?.Init(data);

    /// <summary>Sells one product for money.</summary>
    public void ShowCommonBuy(CommonBuyData data, UIGroup group = UIGroup.SECOND) =>
        Show<CommonBuyPanel>(GameState.CommonBuyPanel, group)?.Init(data);

    /// <summary>
    /// One request to let rewards fly; see <see cref="ShowAnimation(List{CommonAnimationType}, List{Vector3}, UIGroup, Action?,
    /// List{Sprite}?, List{int}?, int)"/>.
    /// </summary>
    public sealed class ShowAnimationData
    {
        public List<CommonAnimationType> CommonAnimationTypes = [];
        public List<Vector3> EndPos = [];
        public UIGroup UiGroup = UIGroup.SECOND;
        public Action? FinishAction;
        public List<Sprite>? SpArr;
        public List<int>? NumArr;
        public int CanvasOrder;
    }
}
