/*
 * Offers a video or a ticket for one reward and follows the ticket until it is charged. If the
 * offer needs the ticket spent here, the panel sends the request and OnTicketSpent takes the
 * answer. Otherwise the feature's own reward request charges it, and OnAnyReply recognises that
 * request among all replies. While isCharging is set, both choices are blocked. Close also raises
 * WatchVideoShowState with false; Hide does not, for cases where the video or reward goes on.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Ads;

/// <summary>Lets the player choose between a video and an ad ticket.</summary>
public sealed class AdPropsUsePanel : DataPanelBase
{
    private const int TicketForVideo = 1;
    private const int RewardByTicket = 2;

    public Text OwnPropsText = null!;
    public Text TicketLabel = null!;

    private AdPropsUseData? offer;
    private bool isTicketChosen;
    private bool isCharging;

    private static UIManager Ui => UIManager.Instance;

    private static int Tickets => PlayerDataManager.Instance.GetGoods(GoodsType.AdTicket);

    public static void Show(AdPropsUseData offer) => Ui.ShowUIWithInputData(GameState.AdPropsUsePanel, UIGroup.SECOND, offer);

    /// <summary>Closes an offer whose screen is gone, unless a ticket is being charged for it.</summary>
    public static void Withdraw(AdPropsUseData offer)
    {
        // Records compare by value, but the callbacks inside are bound to their button, so offers
        // of two different buttons are not equal.
        if (Ui.GetObjByGameState(GameState.AdPropsUsePanel)?.Get<AdPropsUsePanel>() is { isCharging: false } panel && panel.offer == offer)
            panel.Close();
    }

    /// <summary>
    /// Whether this panel tells the player that the ticket for a feature's reward is missing. The feature then says nothing, and the
    /// player may still choose the video.
    /// </summary>
    public static bool Explains(NetReply reply) =>
        IsShort(reply) && Ui.GetObjByGameState(GameState.AdPropsUsePanel)?.Get<AdPropsUsePanel>() is { isTicketChosen: true };

    public override void Init(object? data) => offer = data as AdPropsUseData;

    public override void Reset()
    {
    }

    public void RefreshUi()
    {
        OwnPropsText.Text = Texts.Get(TextId.AdTicketsOwned, Tickets);
        TicketLabel.Text = Texts.Get(Tickets > 0 ? TextId.AdUseTicket : TextId.AdGetTickets);
    }

    public void OnWatchAdBtnClick()
    {
        if (offer is null || isCharging) return;
        // Hide rather than Close: the video is still to come, so listeners must not yet hear that
        // it is over.
        Hide();
        offer.OnClickWatchVideo();
    }

    public void OnAdPropsBtnClick()
    {
        if (offer is null || isCharging) return;
        // The shop opens over this offer, which stays open; the listener for TicketBuyAnswered
        // then refreshes the ticket count.
        if (Tickets <= 0) AdPropsBuyPanel.Show();
        else if (offer.IsNeedCostTicket) RequestCostAdTicketData();
        else RequestDialogs.WhenOnline(() => LeaveChargeToFeature(offer), Close);
    }

    public void OnCloseBtnClick()
    {
        // A ticket that is on its way to the server must still get its reward.
        if (isCharging && offer is { IsNeedCostTicket: true }) return;
        Close();
    }

    protected override void OnCreated()
    {
        var store = StoreManager.Instance;
        this.Listen(store.TicketSpendAnswered, OnTicketSpent);
        this.Listen(store.TicketBuyAnswered, (_, _) => RefreshUi());
        this.Listen(NetWorkManager.OnReplied, OnAnyReply);
        RefreshUi();
    }

    private static void CountDailyTask() => DailyTaskManager.Instance.AddDailyTaskCount(DailyTaskNewType.WatchVideoAd);

    private static bool IsShort(NetReply reply) =>
        reply.Code is NetWorkErrorCode.ARENA_EXCHANGE_TOKEN_NOTENOUGH or NetWorkErrorCode.USER_RESOURCE_NOTENOUGH;

    private static void TellTooFew() => RequestDialogs.Tell(GoodItemsManager.Instance.TooFew(GoodsType.AdTicket));

    private void RequestCostAdTicketData() => RequestDialogs.WhenOnline(
        () =>
        {
            // Set before the request, because OnTicketSpent ignores an answer that arrives while
            // nothing is being charged.
            isCharging = true;
            StoreManager.Instance.RequestCostAdTicketData(TicketForVideo, (int)offer!.VideoRewardType, 1);
        },
        Close);

    private void LeaveChargeToFeature(AdPropsUseData chosen)
    {
        // Both flags come before the callback, which may send the request: OnAnyReply needs
        // isTicketChosen to accept its reply.
        isTicketChosen = isCharging = true;
        chosen.OnUseAdTicketAction();
        if (chosen.VideoRewardType == WatchVideoRewardType.CharacterLottery) Hide();
    }

    private void OnTicketSpent(RemoteCallBackState state, CostAdTicketResData? reply)
    {
        if (!isCharging) return;
        // Cleared ahead of every outcome, so after a missing reply or an error the panel stays
        // open and the player can choose again.
        isCharging = false;
        RefreshUi();
        if (reply is null) return;
        if (reply.code == NetWorkErrorCode.ARENA_EXCHANGE_TOKEN_NOTENOUGH) TellTooFew();
        else if (reply.code != NetWorkErrorCode.OK) AdDialogs.TellCode(reply.code);
        else
        {
            CountDailyTask();
            // No signal is raised here, since the button's own success callback raises it when it
            // grants the reward.
            Hide();
            offer!.OnCostAdSuccessAction();
        }
    }

    /// <summary>A reward request says itself that it costs a ticket, so no feature needs to tell this panel.</summary>
    private void OnAnyReply(object? request, NetReply reply)
    {
        // The signal carries replies to other requests too, so this lets through just those that
        // cost a ticket, and just after the player chose one here.
        if (!isTicketChosen || request is not IAdTicketRequest { costAds: 1 }) return;
        isCharging = false;
        // A reply that is neither a success nor a refusal settles nothing: the panel stays open
        // and both choices work again.
        if (!reply.IsOk && !reply.IsRefused) return;
        RefreshUi();
        // The panel stays open with isTicketChosen still set, so Explains answers true whether the
        // feature asks before or after this handler runs.
        if (IsShort(reply))
        {
            TellTooFew();
            return;
        }

        var kind = offer!.VideoRewardType;
        // For Ad_LostTowerToken, the repeat code counts as a ticket used, like a success. Other
        // refusals close the panel without being counted.
        if (reply.IsOk || (kind == WatchVideoRewardType.Ad_LostTowerToken && reply.Code == NetWorkErrorCode.TOWER_SCORE_REPEAT))
        {
            ThinkingMgr.Instance.Dispatch(ThinkingEventKey.ad_reward, (int)kind, RewardByTicket, 0f);
            CountDailyTask();
        }

        Close();
    }

    private void Close()
    {
        Hide();
        AdsMgr.Instance.WatchVideoShowState.Raise(false);
    }

    private void Hide() => Ui.HideOwn(GameState.AdPropsUsePanel, this);
}
