/*
 * Keeps a load state for each format and unit, and plays a show out as a series of events to one
 * listener. Load fills a unit; Show takes a ready one, empties it and posts Play, which follows
 * the chosen outcome and finishes through End. IsShowing lives in DesktopAds, so an ad of one kit
 * blocks the shows of the others. Banners stand apart: ShowBanner does not look at the load state.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Ads;

/// <summary>
/// One kit's ads at <see cref="DesktopAds"/>. It answers in a later frame, never inside a call. A video ends with
/// <see cref="AdStep.Closed"/> and then always <see cref="AdStep.Rewarded"/>.
/// </summary>
internal sealed class DesktopAdNetwork(DesktopAds ads, Action<AdEvent> listener)
{
    public const float BannerHeight = 100;
    private const float SlowLoadSeconds = 3;
    private const float LateRewardSeconds = 0.3f;

    private readonly Dictionary<(AdsStyles Format, string Unit), State> states = [];
    private SceneObject? banner;
    private BannerPosition bannerPosition;
    private HouseAd? shown;

    private enum State { Empty, Stalled, Loading, Ready }

    /// <summary>Loads the next ad after each show without being asked.</summary>
    public bool LoadsByItself { get; set; }

    public float NativeCloseDelay { get; set; }

    public void Load(AdsStyles format, string unit = "")
    {
        // A unit that is Ready gets past this check and is loaded again, which reports a second
        // Loaded or, without fill, takes its ad away.
        if (states.GetValueOrDefault((format, unit)) is State.Stalled or State.Loading) return;
        // A stalled unit makes no progress by itself: its wait starts in ReadyUnit, when somebody
        // asks for it.
        if (ads.Outcome == AdOutcome.SlowLoad) states[(format, unit)] = State.Stalled;
        else FinishLoad(format, unit);
    }

    /// <param name="unit">Null asks for any unit of the format.</param>
    public bool IsReady(AdsStyles format, string? unit = null) => ReadyUnit(format, unit) is not null;

    /// <inheritdoc cref="IsReady"/>
    public bool Show(AdsStyles format, string? unit = null)
    {
        if (ads.IsShowing || ReadyUnit(format, unit) is not { } ready) return false;
        states[(format, ready)] = State.Empty;
        ads.IsShowing = true;
        // Read now, so that a change of outcome before Play runs does not alter an ad already on
        // its way.
        var outcome = ads.Outcome;
        Later(() => Play(new AdEvent(format, AdStep.Opening, ready), outcome));
        return true;
    }

    public void CreateBanner(string unit, BannerPosition position)
    {
        bannerPosition = position;
        Load(AdsStyles.Banner, unit);
    }

    public void ShowBanner(string unit)
    {
        if (banner != null) return;
        banner = HouseBanner.Show(bannerPosition, () => listener(new AdEvent(AdsStyles.Banner, AdStep.Click, unit)));
    }

    public void HideBanner() => banner.OrNone()?.Destroy();

    public void HideNative()
    {
        if (shown != null && shown.Format == AdsStyles.Native) shown.Close(isWatched: true);
    }

    public void Reload()
    {
        foreach (var (format, unit) in states.Keys.ToList())
        {
            // Emptied first, because Load returns at once for a unit that is Stalled or Loading.
            states[(format, unit)] = State.Empty;
            Load(format, unit);
        }
    }

    private static void Later(Action action) => App.Current.Get<MainThread>().Post(action);

    /// <summary>
    /// Asking has a side effect: each stalled unit met before a ready one starts its three-second
    /// wait. A null unit matches all units of the format.
    /// </summary>
    private string? ReadyUnit(AdsStyles format, string? unit)
    {
        foreach (var (ad, state) in states.Where(pair => pair.Key.Format == format && (unit ?? pair.Key.Unit) == pair.Key.Unit).ToList())
        {
            if (state == State.Ready) return ad.Unit;
            if (state != State.Stalled) continue;
            states[ad] = State.Loading;
            Animate.Call(SlowLoadSeconds, () => FinishLoad(format, ad.Unit));
        }

        return null;
    }

    private void FinishLoad(AdsStyles format, string unit)
    {
        var isFilled = ads.Outcome != AdOutcome.NoFill;
        states[(format, unit)] = isFilled ? State.Ready : State.Empty;
        Later(() => listener(new AdEvent(format, isFilled ? AdStep.Loaded : AdStep.FailedToLoad, unit)));
    }

    private void Play(AdEvent ad, AdOutcome outcome)
    {
        if (outcome == AdOutcome.FailsBeforeOpening)
        {
            // ShowFailed is the only event here: no opening, no close and, for a video, no reward.
            End(ad with { Step = AdStep.ShowFailed });
            return;
        }

        listener(ad);
        if (ads.Revenue > 0) listener(ad with { Step = AdStep.RevenuePaid });
        // A video that fails here sends Opening, RevenuePaid if revenue is set, ShowFailed, Closed
        // and then Rewarded with ShouldReward false.
        if (outcome == AdOutcome.FailsAfterOpening) listener(ad with { Step = AdStep.ShowFailed });
        if (outcome is AdOutcome.FailsAfterOpening or AdOutcome.PaysAtOnce) Close(outcome == AdOutcome.PaysAtOnce);
        else shown = HouseAd.Show(ad.Format, ads.NextFilm(), NativeCloseDelay, () => listener(ad with { Step = AdStep.Click }), Close);

        void Close(bool isWatched)
        {
            End(ad with { Step = AdStep.Closed });
            if (ad.Format != AdsStyles.Video) return;
            var reward = ad with { Step = AdStep.Rewarded, ShouldReward = isWatched };
            // A late reward arrives after End, when another ad may already be showing.
            if (outcome == AdOutcome.LateReward) Animate.Call(LateRewardSeconds, () => listener(reward));
            else listener(reward);
        }
    }

    private void End(AdEvent ad)
    {
        // Cleared before the listener hears of the end, so that its handler can show another ad at
        // once.
        ads.IsShowing = false;
        listener(ad);
        if (LoadsByItself) Load(ad.Format, ad.UnitId);
    }
}
