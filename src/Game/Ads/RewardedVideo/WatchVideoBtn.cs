using System.Globalization;
using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Ads;

/// <summary>Grants a reward for a watched video or an ad ticket.</summary>
public sealed class WatchVideoBtn : Component
{
    private const float DailyTaskDelay = 2;

    public WatchVideoRewardType RewardType;

    /// <summary>What a feature needs to restore the reward if the game is killed during the next video; 0 records nothing.</summary>
    public int VideoExtendParam;

    private readonly VideoSearch search;
    private AdPropsUseData? offer;

    public WatchVideoBtn() => search = new VideoSearch(this);

    /// <summary>Gets how the reward was paid for.</summary>
    [NotStored]
    public Action<VideoPayment>? CallBack { get; set; }

    /// <summary>Runs when the player declines to retry.</summary>
    [NotStored]
    public Action? RetryNoCallBack { get; set; }

    /// <summary>Gets true after every reward and false after every failure.</summary>
    [NotStored]
    public Action<bool>? VideoStateCallBack { get; set; }

    private static AdsMgr Ads => AdsMgr.Instance;

    /// <summary>A press with callbacks; the first <paramref name="onDeclined"/> stays until it is used.</summary>
    public void Offer(Action<VideoPayment>? onPaid, Action? onDeclined = null)
    {
        CallBack = onPaid;
        RetryNoCallBack ??= onDeclined;
        OnClickWatchVideo();
    }

    public void OnClickWatchVideo()
    {
        if (IsTooLate()) return;
        if (VideoRewards.SkipsOffer(RewardType))
        {
            Watch();
            return;
        }

        offer = new AdPropsUseData(RewardType, VideoRewards.IsTicketKind(RewardType), Watch, OweTicket, OnTicketSpent);
        AdPropsUsePanel.Show(offer);
    }

    protected override void OnDisabled() => search.Uncover();

    protected override void OnDestroyed()
    {
        VideoStateCallBack = null;
        if (offer is not null) AdPropsUsePanel.Withdraw(offer);
    }

    internal void OnNoVideo()
    {
        RequestDialogs.AskToRetry(TextId.NoVideoReady, Watch, OnRetryDeclined, TextId.DialogCancel);
        var userId = int.TryParse(UserDataManager.Instance.GetUserId(), CultureInfo.InvariantCulture, out var id) ? id : 0;
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_ad_unavailable, userId);
        ForgetRelief();
    }

    internal void OnVideoEnded(bool isWatched)
    {
        if (isWatched) OnVideoWatched();
        else OnVideoFailed();
    }

    /// <summary>Screens that stopped their clocks for a video go on when there will be none.</summary>
    private static void RestartClocks() => Ads.WatchVideoShowState.Raise(false);

    /// <summary>Tells the player when the event would no longer pay for the video.</summary>
    private bool IsTooLate()
    {
        if (!VideoEvents.IsTooLateFor(RewardType)) return false;

        RequestDialogs.Tell(Texts.Get(TextId.TooLateForVideo), RestartClocks);
        return true;
    }

    private void Watch()
    {
        if (IsDestroyed || IsTooLate()) return;
        if (!App.Current.Get<Device>().IsOnline)
        {
            RequestDialogs.Tell(Texts.Get(TextId.VideoNeedsNetwork), RestartClocks);
            return;
        }

        VideoRelief.Record(RewardType, VideoExtendParam);
        if (Owner.IsActive) search.Start();
    }

    /// <summary>The player chose a ticket, which the feature's own reward request will charge.</summary>
    private void OweTicket()
    {
        VideoRelief.ClearClimbTower();
        Reward(VideoPayment.OwedTicket, isTicketSpent: false);
    }

    /// <summary>The offer panel has spent a ticket.</summary>
    private void OnTicketSpent()
    {
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.ad_reward, (int)RewardType, 2, 0f);
        Reward(VideoPayment.Made, isTicketSpent: true);
    }

    private void Reward(VideoPayment payment, bool isTicketSpent)
    {
        if (isTicketSpent) RestartClocks();
        VideoRewards.Grant(RewardType, isTicketSpent);

        // A ticket that is still to be charged may be refused, and the player may then choose again.
        var callBack = CallBack;
        if (payment != VideoPayment.OwedTicket) CallBack = null;
        callBack?.Invoke(payment);
        VideoStateCallBack?.Invoke(true);
    }

    private void OnRetryDeclined()
    {
        search.GiveUp();
        RestartClocks();
        var declined = RetryNoCallBack;
        RetryNoCallBack = null;
        declined?.Invoke();
    }

    private void OnVideoWatched()
    {
        var isOwnFilm = search.IsOwnFilm;
        search.End();
        VideoExtendParam = 0;
        if (Ads.CloseRewardType != RewardType) return;

        if (VideoRewards.CountsForDailyTask(RewardType))
            Animate.Call(DailyTaskDelay, () => DailyTaskManager.Instance.SendTaskData(DailyTaskNewType.WatchVideoAd, 1));
        ReportReward(isOwnFilm);
        Reward(VideoPayment.Made, isTicketSpent: false);
    }

    private void OnVideoFailed()
    {
        search.End();
        ForgetRelief();
        VideoExtendParam = 0;
        var callBack = CallBack;
        CallBack = null;
        callBack?.Invoke(VideoPayment.None);
        VideoStateCallBack?.Invoke(false);
        VideoRelief.UndoProgressMark(RewardType);
    }

    private void ForgetRelief()
    {
        if (VideoExtendParam != 0) VideoRelief.Clear(RewardType);
    }

    private void ReportReward(bool isOwnFilm)
    {
        if (RewardType != WatchVideoRewardType.NONE)
        {
            var revenue = isOwnFilm ? 0 : Ads.GetAdRevenueValue(AdsStyles.Video);
            ThinkingMgr.Instance.Dispatch(ThinkingEventKey.ad_reward, (int)RewardType, isOwnFilm ? 0 : 1, revenue);
        }

        // The film earns nothing: the revenue on record is that of an earlier ad.
        if (!isOwnFilm) Ads.ReportAdRevenue();
        Ads.SendAfInfo(AdsMgr.RewardAfBaseKey, (int)RewardType);
    }
}
