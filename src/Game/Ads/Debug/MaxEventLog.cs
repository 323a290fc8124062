/*
 * Adds a listener to MaxManager that turns ad events into log lines under the caller's prefix.
 * Start adds a new listener on each call and removes none, so both its callers keep a flag to call
 * it once.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Ads;

/// <summary>Logs the signals of <see cref="MaxManager"/> for the test screens, once its kit has started.</summary>
internal static class MaxEventLog
{
    public static void Start(string prefix) => MaxManager.Instance.Reported.Add(ad =>
    {
        if (MaxManager.Instance.IsInitialized && NameOf(ad) is { } name) Log.Info(prefix + name);
    });

    private static string? NameOf(AdEvent ad)
    {
        var format = ad.Format == AdsStyles.Video ? "Rewarded" : $"{ad.Format}";
        // The first match wins: a loaded video gives "OnRewardedAdLoaded", while native ads and
        // steps such as ShowFailed give null and are not logged.
        return (ad.Format, ad.Step) switch
        {
            (AdsStyles.Native, _) => null,
            (_, AdStep.Loaded or AdStep.Closed) or (AdsStyles.Banner, AdStep.Click) => $"On{format}Ad{ad.Step}",
            (_, AdStep.FailedToLoad) => $"On{format}AdLoadFailed",
            (_, AdStep.Opening) => $"On{format}AdOpened",
            (_, AdStep.Rewarded) => $"OnRewardedAdRewarded hasReward : {ad.ShouldReward}",
            _ => null,
        };
    }
}
