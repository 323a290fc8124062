using System.Collections;
using System.Globalization;
using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Ads;

/// <summary>
/// Grants a reward for a watched video or an ad ticket. When no ad can be shown it offers a retry, then plays the built-in film.
/// </summary>
public sealed class WatchVideoBtn : Component
{
    private const int VideoTryMaxCount = 4;
    private const int MostWaitsForAd = 10;
    private const float SecondsPerWait = 0.5f;
    private const float DailyTaskDelay = 2;

    public WatchVideoRewardType RewardType;

    /// <summary>What a feature needs to restore the reward if the game is killed during the next video; 0 records nothing.</summary>
    public int VideoExtendParam;

    private Routine? show;
    private AdPropsUseData? offer;
    private Subscription? awaited;
    private int videoTryCount;
    private bool isShowInnerVideo;
    private bool isLoadingShown;
    private bool isMusicPaused;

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

    private static SoundManager? Sound => GameManager.Instance?.SoundManager.OrNone();

    /// <summary>A press with callbacks; the first <paramref name="retryNoCallBack"/> stays until it is used.</summary>
    public void OnClickWatchVideoCB(Action<VideoPayment>? callBack, Action? retryNoCallBack = null)
    {
        CallBack = callBack;
        RetryNoCallBack ??= retryNoCallBack;
        OnClickWatchVideo();
    }

    public void OnClickWatchVideo()
    {
        if (IsTooLate()) return;
        if (VideoRewards.SkipsOffer(RewardType))
        {
            OnSelectWatchVideoAction();
            return;
        }

        offer = new AdPropsUseData(
            RewardType, VideoRewards.IsTicketKind(RewardType), OnSelectWatchVideoAction, OnSelectUseAdTicketAction,
            OnCostAdTicketSuccessAction);
        AdPropsUsePanel.Show(offer);
    }

    public void OnSelectWatchVideoAction()
    {
        if (IsDestroyed || IsTooLate()) return;
        if (!App.Current.Get<Device>().IsOnline)
        {
            RequestDialogs.Tell(Texts.Get(TextId.VideoNeedsNetwork), RestartClocks);
            return;
        }

        VideoRelief.Record(RewardType, VideoExtendParam);
        if (!Owner.IsActive) return;
        StopRoutine(show);
        show = StartRoutine(DoWatchVideo());
    }

    /// <summary>The player chose a ticket, which the feature's own reward request will charge.</summary>
    public void OnSelectUseAdTicketAction()
    {
        VideoRelief.ClearClimbTower();
        OnWatchAdOrCostAdTicketSuccess(isNeedCostAdTicket: true, hadCostAdTicket: false);
    }

    /// <summary>The offer panel has spent a ticket.</summary>
    public void OnCostAdTicketSuccessAction()
    {
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.ad_reward, (int)RewardType, 2, 0f);
        OnWatchAdOrCostAdTicketSuccess(isNeedCostAdTicket: false, hadCostAdTicket: true);
    }

    public void OnWatchAdOrCostAdTicketSuccess(bool isNeedCostAdTicket, bool hadCostAdTicket)
    {
        if (hadCostAdTicket) Ads.WatchVideoShowState.Raise(false);
        VideoRewards.Grant(RewardType, hadCostAdTicket);

        // A ticket that is still to be charged may be refused, and the player may then choose again.
        var callBack = CallBack;
        if (!isNeedCostAdTicket) CallBack = null;
        callBack?.Invoke(isNeedCostAdTicket ? VideoPayment.OwedTicket : VideoPayment.Made);
        VideoStateCallBack?.Invoke(true);
    }

    public void ResetAdRelieveKeyVal()
    {
        if (VideoExtendParam != 0) VideoRelief.Clear(RewardType);
    }

    protected override void OnDisabled() => Uncover();

    protected override void OnDestroyed()
    {
        VideoStateCallBack = null;
        if (offer is not null) AdPropsUsePanel.Withdraw(offer);
    }

    /// <summary>Tells the player when the event would no longer pay for the video.</summary>
    private bool IsTooLate()
    {
        if (!VideoEvents.IsTooLateFor(RewardType)) return false;

        RequestDialogs.Tell(Texts.Get(TextId.TooLateForVideo), RestartClocks);
        return true;
    }

    private IEnumerator DoWatchVideo()
    {
        if (UIManager.Instance.Show<LoadingPanel>(GameState.Loading, UIGroup.FIRST) is { } loading)
            loading.LoadingTxt.Text = Texts.Get(TextId.AdLookingForVideo);
        isLoadingShown = true;
        if (!TryShowAd(isRetry: false))
        {
            for (var waits = 0; waits < MostWaitsForAd && !Ads.CheckRewardedVideoAdIsReady(); waits++)
                yield return Wait.Seconds(SecondsPerWait);
            if (!TryShowAd(isRetry: true))
            {
                OnNoAd();
                yield break;
            }
        }

        AwaitVideo();
        yield return Wait.Seconds(1);
        HideLoading();
    }

    private bool TryShowAd(bool isRetry)
    {
        videoTryCount++;
        return Ads.ShowRewardVideoAd((long)RewardType, (int)PuzzleManager.Instance.CurrentLevel, 0, isRetry ? 1 : 0);
    }

    private void AwaitVideo()
    {
        Sound.OrNone()?.PauseSoundBg(false);
        isMusicPaused = true;
        awaited ??= this.Listen(Ads.VideoEnded, OnVideoEnded);
        Ads.EnterRewardType = RewardType;
    }

    private void OnNoAd()
    {
        HideLoading();
        if (videoTryCount >= VideoTryMaxCount)
        {
            PlayBuiltInVideo();
            return;
        }

        RequestDialogs.AskToRetry(TextId.NoVideoReady, OnSelectWatchVideoAction, OnRetryDeclined, TextId.DialogCancel);
        var userId = int.TryParse(UserDataManager.Instance.GetUserId(), CultureInfo.InvariantCulture, out var id) ? id : 0;
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_ad_unavailable, userId);
        ResetAdRelieveKeyVal();
    }

    private void OnRetryDeclined()
    {
        videoTryCount = 0;
        RestartClocks();
        var declined = RetryNoCallBack;
        RetryNoCallBack = null;
        declined?.Invoke();
    }

    /// <summary>Screens that stopped their clocks for a video go on when there will be none.</summary>
    private static void RestartClocks() => Ads.WatchVideoShowState.Raise(false);

    private void PlayBuiltInVideo()
    {
        (isShowInnerVideo, videoTryCount) = (true, 0);
        AwaitVideo();
        var films = CGVideoManager.Instance;
        (films.SkipBtnEnable, films.PlayMusicBgEnable) = (false, false);
        films.PlayCGVideo(
            CGVideoType.Gacha,
            playEndCallBack: _ => EndBuiltInVideo(isWatched: true),
            errorReceivedCallBack: (_, _) => EndBuiltInVideo(isWatched: false),
            showType: CGVideoShowType.Ad);
    }

    private void EndBuiltInVideo(bool isWatched)
    {
        Ads.WatchVideoShowState.Raise(false);
        if (IsDestroyed) return;
        Ads.CloseRewardType = RewardType;
        OnVideoEnded(isWatched);
        Ads.CloseRewardType = WatchVideoRewardType.NONE;
    }

    private void OnVideoEnded(bool isWatched)
    {
        if (isWatched) OnVideoWatched();
        else OnVideoFailed();
    }

    private void OnVideoWatched()
    {
        var isBuiltIn = isShowInnerVideo;
        EndVideo();
        VideoExtendParam = 0;
        if (Ads.CloseRewardType != RewardType) return;

        if (VideoRewards.CountsForDailyTask(RewardType))
            Animate.Call(DailyTaskDelay, () => DailyTaskManager.Instance.SendTaskData(DailyTaskNewType.WatchVideoAd, 1));
        ReportReward(isBuiltIn);
        OnWatchAdOrCostAdTicketSuccess(isNeedCostAdTicket: false, hadCostAdTicket: false);
    }

    private void OnVideoFailed()
    {
        EndVideo();
        ResetAdRelieveKeyVal();
        VideoExtendParam = 0;
        var callBack = CallBack;
        CallBack = null;
        callBack?.Invoke(VideoPayment.None);
        VideoStateCallBack?.Invoke(false);
        VideoRelief.UndoProgressMark(RewardType);
    }

    private void ReportReward(bool isBuiltIn)
    {
        if (RewardType != WatchVideoRewardType.NONE)
        {
            var revenue = isBuiltIn ? 0 : Ads.GetAdRevenueValue(AdsStyles.Video);
            ThinkingMgr.Instance.Dispatch(ThinkingEventKey.ad_reward, (int)RewardType, isBuiltIn ? 0 : 1, revenue);
        }

        // The built-in film earns nothing: the revenue on record is that of an earlier ad.
        if (!isBuiltIn) Ads.ReportAdRevenue();
        Ads.SendAfInfo(AdsMgr.RewardAfBaseKey, (int)RewardType);
    }

    private void EndVideo()
    {
        (isShowInnerVideo, videoTryCount) = (false, 0);
        StopRoutine(show);
        Uncover();
        awaited?.End();
        awaited = null;
    }

    private void Uncover()
    {
        HideLoading();
        if (isMusicPaused) Sound.OrNone()?.ResumeSoundBg();
        isMusicPaused = false;
    }

    private void HideLoading()
    {
        if (isLoadingShown) UIManager.Instance.HideUI(GameState.Loading);
        isLoadingShown = false;
    }
}
