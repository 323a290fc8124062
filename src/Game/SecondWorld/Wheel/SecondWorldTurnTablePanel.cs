/*
 * Shows a wheel given as an ITurntable, takes payment and plays the result. A click leads through
 * payment to Spin, which asks the server; OnSpin turns the wheel to the slot already decided,
 * ShowReward shows the gain for a while, and Refresh then draws the new state. IsBusy covers that
 * whole path and blocks further clicks.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Ads;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.SecondWorld;

/// <summary>Spins a feature's lucky wheel. The server decides each spin, and has booked it before the wheel turns.</summary>
public sealed class SecondWorldTurnTablePanel : DataPanelBase
{
    private const float RewardSeconds = 2;
    private const int TicketsOfWheel = 9;

    public TurntableSpin Spinner = null!;
    public List<TurntableSlot> Slots = [];
    public Button BtnStart = null!;
    public Image BtnIcon = null!;
    public Text BtnTip = null!;
    public SceneObject Price = null!;
    public SceneObject FreeTip = null!;
    public WatchVideoBtn AdBtn = null!;
    public SceneObject CloseBtn = null!;

    /// <summary>What the last spin has won.</summary>
    public SceneObject ShowRewardNode = null!;
    public CommonRewardInfoItem Reward = null!;
    public WheelPurse Purse = null!;

    private ITurntable turntable = null!;
    private TurntableState state = new();
    /// <summary>
    /// Slot ids in the order of their places on the wheel. Set once in Init, so slots keep their
    /// places while later spins replace the state.
    /// </summary>
    private List<int> order = [];
    private bool isAsking;

    private CBagItem? Cost => state.consumeRewardList.FirstOrDefault();

    /// <summary>
    /// Three phases follow one another: waiting for the reply, turning, and showing the reward. A
    /// new step between them must be covered here as well, or a second spin could start.
    /// </summary>
    private bool IsBusy => isAsking || Spinner.IsSpinning || ShowRewardNode.ActiveSelf;

    private bool HasSlotsLeft => state.turntableData.Exists(slot => slot.isReceive != 1);

    public override void Init(object? data)
    {
        turntable = data as ITurntable ?? new SecondWorldTurntable();
        state = turntable.State;
        // Sorting by a random number for each slot shuffles them, so the places tell nothing of
        // the server's order.
        order = [.. state.turntableData.Select(slot => slot.turntableId).OrderBy(_ => App.Current.Rng.Range(0, int.MaxValue))];
        AdBtn.RewardType = turntable.VideoKind;
        ShowRewardNode.SetActive(false);
        Refresh();
    }

    /// <summary>
    /// Drops the delayed end of ShowReward, which would otherwise run on a panel that has been
    /// reset.
    /// </summary>
    public override void Reset() => CancelCalls();

    /// <summary>
    /// A free spin needs no price. Otherwise a spin starts only if the player can pay; short of
    /// coins an exchange is offered, short of anything else the diamond dialog. Both come back to
    /// this method, so the balance is checked again before the spin.
    /// </summary>
    private void OnStartClick()
    {
        if (IsBusy) return;
        if (state.buttonType == TurntableButton.Free) Spin(VideoPayment.None);
        else if (Cost is not { } cost) return;
        else if (PlayerDataManager.Instance.CanPay((GoodsType)cost.itemId, cost.itemNum)) Spin(VideoPayment.None);
        else if (cost.itemId == (int)GoodsType.Coin) Payment.OfferCoinExchange(onExchanged: OnStartClick);
        else UserClassifyManager.Instance.ShowBuyDiamondDialog(
            cost.itemNum, buySuccessCallBack: OnStartClick, pushScene: PushScene.Fortune_BuyDiamond, uiGroup: UIGroup.SECOND);
    }

    private void OnAdBtnClick()
    {
        if (IsBusy) return;
        AdBtn.VideoExtendParam = turntable.VideoExtendParam;
        AdBtn.Offer(payment =>
        {
            if (payment.IsMade) Spin(payment);
        });
    }

    /// <summary>
    /// Leaves at once when nothing can be lost. A spin that is still free is played instead of
    /// being given up, and for the rest the wheel may ask first.
    /// </summary>
    private void OnCloseClick()
    {
        if (IsBusy) return;
        if (!HasSlotsLeft || !turntable.IsLostWhenLeft) Close();
        else if (state.buttonType == TurntableButton.Free) OnStartClick();
        else if (turntable.AsksBeforeLeaving())
            HomeUi.Ask(
                Texts.Get(TextId.LeaveWheelQuestion), () => { }, GiveUp, Texts.Get(TextId.VipNotYet), Texts.Get(TextId.LeaveWheel), 150);
        else GiveUp();
    }

    private void Spin(VideoPayment payment)
    {
        isAsking = true;
        // Read before the request, because the reply brings the button of the next spin, not of
        // this one.
        var paidBy = state.buttonType;
        turntable.Spin(payment.IsMade, payment == VideoPayment.OwedTicket, reply =>
        {
            if (this == null) return;
            isAsking = false;
            // A spin paid by a video is reported as None, whatever the button was.
            if (reply.IsOk) OnSpin(reply.Data, payment.IsMade ? TurntableButton.None : paidBy);
            else Refresh();
            if (reply.IsRefused && !AdPropsUsePanel.Explains(reply)) HomeUi.Tell(Texts.Failure(reply.Code));
        });
    }

    private void OnSpin(TurntableDataReceive spin, TurntableButton paidBy)
    {
        // The new state is stored but not drawn yet: a Refresh here would mark the won slot before
        // the wheel has stopped.
        state = spin;
        // Both stay disabled until the Refresh at the end of ShowReward.
        BtnStart.Interactable = AdBtn.Get<Button>()!.Interactable = false;
        ThinkingMgr.Instance.Dispatch(
            ThinkingEventKey.event_3star_rotary, turntable.ReportKind, spin.turntableId,
            spin.turntableData.Count(slot => slot.isReceive == 1), (int)paidBy);
        var (goods, count) = GainOf(spin);
        if (goods == GoodsType.DailyGacha_Ticket)
            ThinkingMgr.Instance.Dispatch(ThinkingEventKey.system_gacha_ticket, TicketsOfWheel, count);
        // The server has already booked the gain, so it is held back from the purse until Fly is
        // called with the same goods and count; otherwise the counter would give the result away.
        Purse.LeaveOut(goods, count);
        // An id missing from the order gives -1, which Math.Max turns into the first place.
        Spinner.Spin(Math.Max(order.IndexOf(spin.turntableId), 0), () => ShowReward(spin));
    }

    /// <summary>What the player gets, which can stand in for what the slot shows.</summary>
    private static (GoodsType Goods, int Count) GainOf(TurntableDataReceive spin)
    {
        // If the slot names a replacement, that counts: a reward of item 5 once, with
        // oldIdAndNewId 8 and flowerSum 20, yields 20 of item 8. With 0 there, the reward itself
        // is the gain.
        var slot = spin.turntableData.Find(slot => slot.turntableId == spin.turntableId);
        var won = spin.rewardList[0];
        return slot is { oldIdAndNewId: > 0 } ? ((GoodsType)slot.oldIdAndNewId, slot.flowerSum) : ((GoodsType)won.itemId, won.itemNum);
    }

    private void ShowReward(TurntableDataReceive spin)
    {
        var (won, (goods, count)) = (spin.rewardList[0], GainOf(spin));
        ShowRewardNode.SetActive(true);
        Reward.ShowGoods((GoodsType)won.itemId, Texts.Times(won.itemNum));
        // Shows first what the slot promised, then what it became, if the two differ.
        if (won.itemId != (int)goods) Reward.TurnInto(goods, count);
        HomeUi.PlaySound("reward");
        CallLater(() =>
        {
            ShowRewardNode.SetActive(false);
            Refresh();
            Purse.Fly(goods, count);
        }, RewardSeconds);
    }

    private void GiveUp() => turntable.GiveUp(reply =>
    {
        if (this == null) return;
        if (reply.IsOk) Close();
        else RequestDialogs.AskToRetry(TextId.NoConnection, reply.SendAgain, Close, TextId.LeaveWheel);
    });

    private void Close()
    {
        UIManager.Instance.HideUI(GameState.SecondWorldTurnTablePanel);
        turntable.OnClosed();
    }

    private void Refresh()
    {
        for (var i = 0; i < Slots.Count; i++)
        {
            // A place beyond the shuffled list looks for id 0, and is hidden when no slot has that
            // id.
            var slot = state.turntableData.Find(slot => slot.turntableId == order.ElementAtOrDefault(i));
            Slots[i].Owner.SetActive(slot is not null);
            if (slot is not null) Slots[i].Show(slot);
        }

        var button = state.buttonType;
        BtnStart.Owner.SetActive(button != TurntableButton.None);
        BtnStart.Interactable = AdBtn.Get<Button>()!.Interactable = true;
        FreeTip.SetActive(button == TurntableButton.Free);
        // Relies on the order of the enum: the values above Free are the ones with a price.
        Price.SetActive(button > TurntableButton.Free);
        AdBtn.Owner.SetActive(button == TurntableButton.PaidOrVideo && !CNChannelTools.Instance.IsHardCodeChannel());
        // A wheel with a free spin cannot be closed by button, so that spin is not lost.
        CloseBtn.SetActive(button != TurntableButton.Free);
        // Without a cost the old icon and number stay as they were.
        if (Cost is not { } cost) return;
        BtnIcon.Sprite = RewardPicture.IconOf((GoodsType)cost.itemId);
        BtnTip.Text = Texts.Number(cost.itemNum);
    }
}
