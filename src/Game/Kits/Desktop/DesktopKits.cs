using Brenvale.Engine;
using Brenvale.Game.Ads;

namespace Brenvale.Game.Kits;

/// <summary>
/// Stands in for the mobile platform's classes, by their names there. Each stand-in does what the player of a desktop would expect.
/// </summary>
public sealed class DesktopKits : AppPart
{
    private readonly DesktopActivity activity = new();
    private readonly DesktopChannel channel = new();

    /// <summary>The player's answer to the consent question, null before it. Setting it spares the player the question.</summary>
    public bool? Consent
    {
        get => DesktopConsent.Answer;
        set => DesktopConsent.Answer = value;
    }

    /// <summary>False makes the channel one without ads.</summary>
    public bool HasAds
    {
        get => channel.HasAds;
        set => channel.HasAds = value;
    }

    /// <summary>Signs the player in to one of the social accounts that the server knows as test identities.</summary>
    public void SignIn(string testAccount) => activity.SignIn(testAccount);

    protected override void OnStart()
    {
        var utility = new DesktopUtility();
        var attribution = new DesktopAttribution();
        Register(PlatformActivity.PlayerClass, new DesktopPlayer(activity));
        Register(PlatformActivity.GameClass, new DesktopBuild());
        Register("com.vizavodo.cnchannel.nativeutil.ChannelNativeUtility", channel);
        Register(SDKBUAdsManager.Utility, new DesktopBuUtility());
        Register(MaxNativeAds.PluginClassName, new DesktopNativeAdPlugin());
        Register("com.pellix.policy.gdpr.GDPRController", new DesktopConsent());
        Register("com.antiaddiction.sdk.AntiAddictionKit", new DesktopAntiAddiction());
        Register("com.dravo.notchlib.NotchScreenUtils", new DesktopNotch());

        Register("com.pellix.smssdk.SmsLoginHelp", new DesktopSms());
        Register("com.pellix.Login.PellixLoginUtils", new DesktopSocialLogin());
        Register("com.pellix.share.PellixShareUtils", new DesktopSharing());
        Register(LoadJavaClassHelper.BitmapUtility, new DesktopAlbum());
        Register(LoadJavaClassHelper.Utility, utility);
        Register(LoadJavaClassHelper.Commons, utility);
        Register(LoadJavaClassHelper.ApkDownloadManager, utility);

        Register("com.appsflyer.AppsFlyerLib", attribution);
        Register("com.vizavodo.cnchannel.channel.analytics.KuaiShouAnalyticsWrapper", attribution);
        Register("com.vizavodo.cnchannel.channel.analytics.RangersAppLogWrapper", new ObservedCalls("channel"));
        Register(LoadJavaClassHelper.ReportUtils, new ObservedCalls("report"));
    }

    private void Register(string className, object standIn) => App.Get<JavaBridge>().Register(className, standIn);
}
