using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Kits;
using Brenvale.Game.Network;
using Brenvale.Game.Player;
using Brenvale.Game.Progress;
using Brenvale.Game.Store;
using Brenvale.Game.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>Makes a model or floor of the small house from its plan and home tokens.</summary>
public sealed class HouseModelSynthesisPanel : DataPanelBase
{
    private const int GuideStepMake = 4;
    private const int Made = 1;

    private HouseModelData model = null!;
    private bool isBusy;

    public Text BuildNameText = null!;
    public Image BuildImg = null!;
    public Image PlanIcon = null!;
    public Text TokenNum = null!;
    public SceneObject ConfirmBtnObj = null!;

    public override void Init(object? data)
    {
        if (data is not HouseModelData shown) return;

        model = shown;
        BuildNameText.Text = model.Name;
        PetHomeManager.ShowIcon(BuildImg, model.IconName);
        PetHomeManager.ShowIcon(PlanIcon, model.GrayIconPath);
        ShowTokens();
    }

    public override void Reset()
    {
    }

    public void ClickFromGuide()
    {
        var step = new GuideStep(GuideIdType.SmallHouse, GuideStepMake, OnOkBtnCallBack) { Target = ConfirmBtnObj };
        GuideMgr.Instance.Show(UIGroup.SECOND, step);
    }

    private static void Close() => UIManager.Instance.HideUI(GameState.HouseModelSynthesisPanel);

    private void ShowTokens()
    {
        var (owned, needed) = (PlayerDataManager.Instance.GetGoods(GoodsType.PetHomeToken), model.UnlockNeedTokenNum);
        var shown = owned < needed ? $"<color=#b14b24>{owned}</color>" : $"{owned}";
        TokenNum.Text = $"{shown}/{needed}";
    }

    private void OnOkBtnCallBack()
    {
        if (isBusy) return;

        isBusy = true;
        SmallHouseManager.Instance.RequestMakeHouseModelData(model.Id, OnMade);
    }

    private void OnMade(NetReply reply)
    {
        if (IsDestroyed) return;

        isBusy = false;
        if (reply.IsOk) Celebrate();
        else if (reply.Code == NetWorkErrorCode.SMALL_HOUSE_MAKE_MODEL_ERROR) OfferUi.Tell(Texts.Get(TextId.NotEnough), ShowTokens);
        else if (reply.Code == NetWorkErrorCode.SMALL_HOUSE_MAKE_REPEAT) OfferUi.Tell(Texts.Get(TextId.MadeAlready), Close);
        else if (reply.IsRefused) OfferUi.TellCode(reply.Code, Close);
    }

    private void Celebrate()
    {
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.island_decor, model.Id, Made, model.UnlockNeedTokenNum);
        UIManager.Instance.ShowUIWithInputData(
            GameState.BuildRewardPanel, UIGroup.FIRST, new BuildRewardPanelData(PetHomeLevelRewardType.HousePape, model.Id));
        Close();
    }

    private void OnCloseBtnCallBack()
    {
        if (!UIManager.Instance.IsOpenPanel(GameState.GuideForcePanel)) Close();
    }
}
