/*
 * Shows what one thing costs to make and sends the order for it. Init asks the subclass's Find for
 * the offer, which the texts, the order and the reply handling then share, so it has to be set
 * before the confirm button is used. A confirmed order goes through the subclass's Make, and
 * OnMade decides from the reply whether to celebrate, close or stay open.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>Makes something from its plan and home tokens.</summary>
public abstract class SynthesisPanel : DataPanelBase
{
    private const int Made = 1;

    private MakingOffer offer = null!;
    /// <summary>
    /// True from the order until its reply, so that a second tap does not order twice.
    /// </summary>
    private bool isBusy;

    public Text BuildNameText = null!;
    public Image BuildImg = null!;
    public Image PlanIcon = null!;
    public Text TokenNum = null!;
    public Text OwnedText = null!;
    public SceneObject ConfirmBtnObj = null!;

    protected abstract GameState State { get; }

    /// <summary>What <see cref="BuildRewardPanel"/> celebrates.</summary>
    protected abstract PetHomeLevelRewardType Kind { get; }

    public sealed override void Init(object? data)
    {
        // When nothing is found, the former offer and texts stay as they were.
        if (Find(data) is not { } found) return;

        offer = found;
        BuildNameText.Text = offer.Name;
        PetHomeManager.ShowIcon(BuildImg, offer.Icon);
        PetHomeManager.ShowIcon(PlanIcon, offer.PlanIcon);
        ShowTokens();
    }

    public override void Reset()
    {
    }

    /// <summary>Points at the button that makes it.</summary>
    public void ClickFromGuide() => GuideMgr.Instance.Show(
        UIGroup.SECOND, GuideTo(OnOkBtnCallBack) with { Target = ConfirmBtnObj, HidesShade = true });

    protected abstract MakingOffer? Find(object? data);

    protected abstract void Make(int id, Action<NetReply> then);

    protected abstract GuideStep GuideTo(Action make);

    private void Close() => UIManager.Instance.HideUI(State);

    private void ShowTokens()
    {
        var (owned, needed) = (PlayerDataManager.Instance.GetGoods(GoodsType.PetHomeToken), offer.Tokens);
        // Only a shortage is coloured: 3 owned of 5 needed is, 5 of 5 is not.
        var shown = owned < needed ? $"<color=#b14b24>{Texts.Number(owned)}</color>" : Texts.Number(owned);
        TokenNum.Text = Texts.Times(needed);
        OwnedText.Text = Texts.Get(TextId.CharacterOwned, shown);
    }

    private void OnOkBtnCallBack()
    {
        if (isBusy) return;

        isBusy = true;
        Make(offer.Id, OnMade);
    }

    private void OnMade(NetReply reply)
    {
        // The reply can come after the panel is gone, when its texts can no longer be written.
        if (IsDestroyed) return;

        isBusy = false;
        // The two known codes are tested before the general refusal, which would catch them too.
        // Without an answer no branch applies, and the panel stays open for another try.
        if (reply.IsOk) Celebrate();
        else if (reply.Code == NetWorkErrorCode.SMALL_HOUSE_MAKE_MODEL_ERROR)
            OfferUi.Tell(GoodItemsManager.Instance.TooFew(GoodsType.PetHomeToken), ShowTokens);
        else if (reply.Code == NetWorkErrorCode.SMALL_HOUSE_MAKE_REPEAT) OfferUi.Tell(Texts.Get(TextId.MadeAlready), Close);
        else if (reply.IsRefused) OfferUi.TellCode(reply.Code, Close);
    }

    private void Celebrate()
    {
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.island_decor, offer.Id, Made, offer.Tokens);
        UIManager.Instance.ShowUIWithInputData(GameState.BuildRewardPanel, UIGroup.FIRST, new BuildRewardPanelData(Kind, offer.Id));
        Close();
    }

    private void OnCloseBtnCallBack()
    {
        // The forced guide keeps the panel open against this button only; Celebrate calls Close
        // directly.
        if (!UIManager.Instance.IsOpenPanel(GameState.GuideForcePanel)) Close();
    }

    /// <summary>What is to be made.</summary>
    /// <param name="Tokens">What it costs.</param>
    protected sealed record MakingOffer(int Id, string Name, string Icon, string PlanIcon, int Tokens);
}
