/*
 * Passes load, ready and show calls to the channel's native utility, one method name and ad type
 * at a time. Initialize creates the utility and gives it the name of this object; without the
 * utility every question is answered with false. Outcomes arrive later as named messages, which
 * the base class turns into events.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Ads;

/// <summary>Leaves interstitials and videos to the channel's native utility. Every release uses this implementation.</summary>
[ObjectName("CNChannelAdImplObj")]
public sealed class CNChannelAdImpl : ChannelAdReceiver
{
    /// <summary>
    /// These numbers are arguments of the utility's methods, so they have to agree with what it
    /// expects.
    /// </summary>
    internal const int AD_TYPE_Interstitial = 1;
    internal const int AD_TYPE_RewardVedio = 2;
    private const string Utility = "com.vizavodo.cnchannel.nativeutil.ChannelNativeUtility";

    private JavaObject? androidJavaObj;

    public static CNChannelAdImpl Instance => Kept<CNChannelAdImpl>();

    public override void Initialize(bool isAgreedGDPRPolicy, string appKey, string interstitialId, string videoId)
    {
        // The key and the units passed in are not used. If the class cannot be loaded, the field
        // stays null and the next call is skipped.
        androidJavaObj = LoadJavaClassHelper.LoadJavaClass(Utility)?.Call<JavaObject>("getInstance");
        androidJavaObj?.Call("ChannelAdsInit", PlatformActivity.Current, Owner.Name);
    }

    public override bool ShowInterstitialAd(AdContext context) => Ask("AsyncShowAd", AD_TYPE_Interstitial, context);

    public override bool IsInterstitialReady() => Ask("AsyncCanShowAd", AD_TYPE_Interstitial);

    /// <summary>
    /// The answer of the utility is dropped; whether the load worked is told by a later message.
    /// </summary>
    public override void RequestInterstitialAd(bool isRetry) => Ask("AsyncLoadAd", AD_TYPE_Interstitial);

    public override bool ShowRewardedVideoAd(AdContext context) => Ask("AsyncShowAd", AD_TYPE_RewardVedio, context);

    public override bool IsRewardedVideoReady() => Ask("AsyncCanShowAd", AD_TYPE_RewardVedio);

    public override void RequestRewardedVideoAd(bool isRetry) => Ask("AsyncLoadAd", AD_TYPE_RewardVedio);

    /// <summary>Called by the utility with the id of the channel.</summary>
    public void onReportChannel(string channel)
    {
        if (string.IsNullOrEmpty(channel)) return;
        UserDataManager.Instance.SetString("huawei_channel", channel);
        ThinkingMgr.Instance.DispatchUserProperties(ThinkingPropertyKey.asset_channel_id, channel);
    }

    /// <summary>
    /// Sets the context before the call, so that the utility finds it in place when it runs. Ready
    /// checks and loads pass none, so they overwrite the values of an earlier show with the
    /// defaults.
    /// </summary>
    private bool Ask(string method, int adType, AdContext context = default)
    {
        CNChannelTools.Instance.setInfoValue(context.Scene1, context.Cid, context.Completion, context.Retry_show);
        return androidJavaObj?.Call<bool>(method, adType) == true;
    }
}
