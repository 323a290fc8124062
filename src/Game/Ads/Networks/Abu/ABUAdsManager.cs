/*
 * Decides when interstitials and videos should be requested, and raises LoadWanted for each unit
 * instead of loading it. Handle takes the network's notifications: those that end a load or a show
 * clear the loading mark, are passed on, and may lead to a new request. Failed loads are repeated
 * at once up to a limit, after which a repeating timer takes over. Starting, regaining focus and a
 * network change request everything again, and the loading marks keep a unit from being requested
 * twice at a time.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Ads;

/// <summary>The bookkeeping of requests for the ABU network. No kit is behind it, so it never has an ad.</summary>
[ObjectName("ABUAdsManagerObj")]
public sealed class ABUAdsManager : AdWrapper
{
    private const int MostRetries = 3;
    private const float TimerSeconds = 15;

    private readonly UnitLoadMarks loadingVideos = new();
    private readonly Dictionary<string, int> videoRetries = [];
    private string interstitialUnit = "";
    private string videoUnits = "";
    /// <summary>
    /// Read at each tick of the timer, so a later value also redirects a timer that already runs.
    /// Null stands for all units.
    /// </summary>
    private string? timedVideoUnit;
    private bool isInterstitialAdLoading;
    private int interstitialRetries;
    private bool isTimerRunning;

    /// <summary>Raised with each unit that a kit would now have to load.</summary>
    public Signal<string> LoadWanted { get; } = new();

    public static ABUAdsManager Instance => Kept<ABUAdsManager>();

    /// <summary>No loads are started while a level is played.</summary>
    private static bool IsInLevel => UIManager.Instance.IsOpenPanel(GameState.BattleUI);

    public override void Initialize(bool isAgreedGDPRPolicy, string appKey, string interstitialId, string videoId)
    {
        (interstitialUnit, videoUnits) = (interstitialId, videoId);
        RequestAll();
    }

    /// <summary>What a thousand ads like the latest one earn.</summary>
    public string GetInterstitialAdEcpm() => "0";

    public string GetRewardVideoAdEcpm() => "0";

    /// <summary>
    /// Outside requests count as fresh ones, so the retry count starts again at 0 whatever isRetry
    /// says.
    /// </summary>
    public override void RequestInterstitialAd(bool isRetry) => RequestInterstitial(isRetry: false);

    public override void RequestRewardedVideoAd(bool isRetry) => RequestVideos();

    public override bool ShowRewardedVideoAd(AdContext context)
    {
        Reward.Reset();
        return false;
    }

    /// <summary>While one unit shows, the first of the others is requested.</summary>
    public void ShowSingleRewardedVideoAdWithAdUnitId(string unit)
    {
        // With the units "a|b|c", showing a requests b, and showing b requests a. A single unit
        // has no other, so nothing is requested.
        if (videoUnits.Contains('|') && videoUnits.Split('|').FirstOrDefault(each => each != unit) is { } other) RequestVideo(other, false);
    }

    public void OnNetworkChangeCallback(string networkType) => RequestAll();

    /// <summary>Takes a notification of the network.</summary>
    public void Handle(AdEvent ad)
    {
        if (ad.Step is not (AdStep.Loaded or AdStep.FailedToLoad or AdStep.Closed or AdStep.ShowFailed)) Pass(ad);
        else if (ad.Format == AdsStyles.Video) OnVideoEnded(ad);
        else OnInterstitialEnded(ad);
    }

    protected override void OnFocus(bool hasFocus)
    {
        if (hasFocus) RequestAll();
    }

    /// <summary>
    /// The loading flag is cleared first, or the new request would be refused. After a fresh
    /// request, three failures lead to retries 1, 2 and 3, and the fourth finds the limit reached
    /// and starts the timer. A close or a failed show makes a fresh request.
    /// </summary>
    private void OnInterstitialEnded(AdEvent ad)
    {
        isInterstitialAdLoading = false;
        Pass(ad);
        if (ad.Step == AdStep.FailedToLoad && interstitialRetries >= MostRetries) StartAdTimer();
        else if (ad.Step != AdStep.Loaded) RequestInterstitial(isRetry: ad.Step == AdStep.FailedToLoad);
    }

    /// <summary>
    /// During a level, a close or a failed load leaves the unit to the timer, while a failed show
    /// is still requested again at once. Otherwise the fourth failure in a row makes the timer
    /// request all units, and an empty unit id stands for all of them too.
    /// </summary>
    private void OnVideoEnded(AdEvent ad)
    {
        loadingVideos.Release(ad.UnitId);
        Pass(ad);
        var hasFailed = ad.Step == AdStep.FailedToLoad;
        if (ad.Step == AdStep.Loaded) videoRetries.Remove(ad.UnitId);
        else if (ad.Step != AdStep.ShowFailed && IsInLevel) StartVideoTimer(ad.UnitId);
        else if (hasFailed && videoRetries.GetValueOrDefault(ad.UnitId) >= MostRetries) StartVideoTimer(null);
        else if (ad.UnitId == "") RequestVideos();
        else RequestVideo(ad.UnitId, isRetry: hasFailed);
    }

    private void RequestAll()
    {
        RequestInterstitial(isRetry: false);
        RequestVideos();
    }

    private void RequestInterstitial(bool isRetry)
    {
        if (!IsOnline || isInterstitialAdLoading) return;
        interstitialRetries = isRetry ? interstitialRetries + 1 : 0;
        // Set before the signal, so that an answer arriving within Raise can clear the flag
        // without it being set again afterwards.
        isInterstitialAdLoading = true;
        LoadWanted.Raise(interstitialUnit);
    }

    private void RequestVideos()
    {
        if (!IsOnline) return;
        // Splitting an empty string gives one empty unit, which RequestVideo skips.
        foreach (var unit in videoUnits.Split('|')) RequestVideo(unit, isRetry: false);
    }

    private void RequestVideo(string unit, bool isRetry)
    {
        if (unit == "" || !loadingVideos.TryMark(unit)) return;
        videoRetries[unit] = isRetry ? videoRetries.GetValueOrDefault(unit) + 1 : 0;
        LoadWanted.Raise(unit);
    }

    /// <param name="unit">Null makes the timer request all units.</param>
    private void StartVideoTimer(string? unit)
    {
        timedVideoUnit = unit;
        StartAdTimer();
    }

    /// <summary>
    /// The flag is not set back, so repeated calls keep a single timer, which ticks every 15
    /// seconds.
    /// </summary>
    private void StartAdTimer()
    {
        if (!isTimerRunning) CallLater(RequestAdsTimer, TimerSeconds, TimerSeconds);
        isTimerRunning = true;
    }

    private void RequestAdsTimer()
    {
        if (!IsOnline) return;
        RequestInterstitial(isRetry: false);
        if (timedVideoUnit is null) RequestVideos();
        else RequestVideo(timedVideoUnit, isRetry: false);
    }
}
