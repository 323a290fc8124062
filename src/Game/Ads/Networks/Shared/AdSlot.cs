/*
 * Turns the life of one ad format into report rows and keeps the state they depend on. A wrapper
 * calls TryBeginLoad before loading, TryBeginShow or RecordShowCall when showing, and Follow for
 * each step the network reports. Their rows go through Report, which stamps the time of each
 * action; later rows and SecondsSinceShowCall measure from these stamps.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Ads;

/// <summary>What a wrapper keeps for one format: its units, the state of its load, and the report row for each of its steps.</summary>
internal sealed class AdSlot(AdScene scene, AdReportSource source, string adapterName = "")
{
    /// <summary>
    /// Holds the latest time of each action; a repeat overwrites it.
    /// </summary>
    private readonly Dictionary<AdAction, long> lastTimes = [];
    /// <summary>
    /// Set once the start of a video has its row, so a repeated Opening adds none until the next
    /// show call.
    /// </summary>
    private bool isStartReported;

    /// <summary>
    /// StaticInterstitial also ends in the last arm; only the row's scene number tells it from
    /// Interstitial.
    /// </summary>
    public AdsStyles Format => scene switch
    {
        AdScene.Video => AdsStyles.Video,
        AdScene.Banner => AdsStyles.Banner,
        AdScene.Native => AdsStyles.Native,
        _ => AdsStyles.Interstitial,
    };

    /// <summary>One unit id, or several joined by a vertical bar.</summary>
    public string Units { get; set; } = "";

    public bool IsLoading { get; set; }

    public bool IsShowing { get; set; }

    public int RetryCount { get; set; }

    public AdContext Context { get; private set; }

    /// <summary>
    /// Null until the first show call.
    /// </summary>
    public long? SecondsSinceShowCall => lastTimes.TryGetValue(AdAction.ShowCalled, out var time) ? Now - time : null;

    private static long Now => CNChannelTools.Instance.GetTimeStamp(true);

    /// <summary>Marks the load as running, unless a row has to say why none is needed.</summary>
    public bool TryBeginLoad(bool isReady)
    {
        // A ready ad takes precedence over a running load, so with both the row says
        // AlreadyLoaded.
        var action = isReady ? AdAction.AlreadyLoaded : IsLoading ? AdAction.AlreadyLoading : AdAction.LoadSent;
        Report(action);
        IsLoading |= action == AdAction.LoadSent;
        return action == AdAction.LoadSent;
    }

    /// <summary>
    /// Two retries in a row give 1 and 2; a fresh request sets the count back to 0.
    /// </summary>
    public void CountRetry(bool isRetry) => RetryCount = isRetry ? RetryCount + 1 : 0;

    /// <summary>Records a call to show, and answers whether the ad is ready.</summary>
    public bool TryBeginShow(AdContext context, bool isReady)
    {
        RecordShowCall(context);
        // Comes after the ShowCalled row, so a refused show leaves two rows.
        if (!isReady) Report(AdAction.NotReady, context);
        return isReady;
    }

    public void RecordShowCall(AdContext context)
    {
        (Context, isStartReported) = (context, false);
        Report(AdAction.ShowCalled, context);
    }

    /// <summary>Follows a step that the network reported, and writes its row if it has one.</summary>
    public void Follow(AdStep step)
    {
        // The flags are cleared before the check for a row, because ShowFailed has no row and must
        // still end the showing.
        if (step is AdStep.Loaded or AdStep.FailedToLoad) IsLoading = false;
        if (step is AdStep.Closed or AdStep.ShowFailed) IsShowing = false;
        if (ActionOf(step) is not { } action || (action == AdAction.VideoStarted && isStartReported)) return;
        isStartReported |= action == AdAction.VideoStarted;
        // Actions numbered below LoadSent (8) belong to a show and carry its context; Loaded (103)
        // and LoadFailed (104) do not.
        var hasContext = action == AdAction.VideoStarted ? source.HasContextAtVideoStart : action < AdAction.LoadSent;
        Report(action, hasContext ? Context : default);
    }

    public void ReportButton(bool isAvailable) => Report(isAvailable ? AdAction.ButtonAvailable : AdAction.ButtonUnavailable);

    public void Report(AdAction action, AdContext context = default)
    {
        var now = Now;
        // The row is built before the stamp is renewed, so Elapsed still sees the previous call:
        // ShowCalled at 100 and again at 130 gives 30. The stamp is kept even without a sink.
        source.Sink?.Invoke(Row(action, context, now).ToString());
        lastTimes[action] = now;
    }

    private AdAction? ActionOf(AdStep step) => step switch
    {
        AdStep.Loaded => AdAction.Loaded,
        AdStep.FailedToLoad => AdAction.LoadFailed,
        AdStep.Opening => scene == AdScene.Video ? AdAction.VideoStarted : AdAction.Opened,
        AdStep.Closed => AdAction.Closed,
        AdStep.Click or AdStep.LeavingApplication => AdAction.Clicked,
        AdStep.Rewarded => AdAction.Rewarded,
        _ => null,
    };

    private long Elapsed(AdAction action, long now)
    {
        // LoadSent at 100 and Loaded at 107 give 7; with no LoadSent on record the default is now,
        // which gives 0.
        if (action is AdAction.Loaded or AdAction.LoadFailed) return now - lastTimes.GetValueOrDefault(AdAction.LoadSent, now);
        return action is AdAction.RequestCalled or AdAction.ShowCalled ? now - lastTimes.GetValueOrDefault(action, now) : 0;
    }

    private ReportRow Row(AdAction action, AdContext context, long now)
    {
        // Only NotReady gets a reason: 1 while a load is running, otherwise 2.
        var whyNotReady = action != AdAction.NotReady ? 0 : IsLoading ? 1 : 2;
        var whyFailed = App.Current.Get<Device>().IsOnline ? 4 : 2;
        return new ReportRow
        {
            ["uptime2"] = (int)now,
            ["player_time"] = (int)now,
            ["scene"] = (int)scene,
            ["action"] = (int)action,
            ["ad_source"] = source.AdSource,
            ["commercial"] = 1,
            ["failure"] = action == AdAction.LoadFailed ? whyFailed : whyNotReady,
            ["remove_ads"] = 0,
            ["reserve1"] = Elapsed(action, now),
            ["reserve2"] = whyNotReady,
            ["reserve3"] = adapterName,
            ["reserve4"] = source.Version,
            ["scene1"] = context.Scene1,
            ["cid"] = context.Cid,
            ["completion"] = context.Completion,
            ["retry_show"] = context.Retry_show,
            ["mediation_type"] = source.MediationType,
        };
    }
}
