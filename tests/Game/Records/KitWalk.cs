/*
 * Sets up a game for one channel and one kind of platform, then calls the methods of kit types and
 * notes the effects. With a number as answer, the constructor registers a KitStandIn for each Java
 * class; these write to the walk's notes and collect the callbacks they are handed. Visit calls a
 * type's methods first and then those of the collected callbacks, as a platform would when it
 * reports back. MethodsOf and Finish fill in what CallWalk leaves to its heirs: which methods to
 * call, and how to clear up an advert and open questions.
 */
using System.Reflection;
using Brenvale.Engine;
using Brenvale.Game.Ads;
using Brenvale.Game.Kits;
using Brenvale.Game.Tests.Ui;

namespace Brenvale.Game.Tests.Records;

/// <summary>Calls the public methods of a class that belongs to a platform's kit, and tells what each brings about.</summary>
internal sealed class KitWalk : CallWalk
{
    private const float SecondsForReward = 0.6f;
    private const int FirstDay = 1, LaterDay = 4, HighestCount = 60;

    /// <summary>They answer otherwise in each run.</summary>
    private static readonly string[] restless = [nameof(CNChannelTools.GetTimeStamp), nameof(PellixNativeUtil.GetDeviceId)];

    private static readonly string[] kitClasses =
    [
        SDKBUAdsManager.Utility, MaxNativeAds.PluginClassName, LoadJavaClassHelper.Utility, LoadJavaClassHelper.Commons,
        LoadJavaClassHelper.BitmapUtility, LoadJavaClassHelper.ApkDownloadManager, LoadJavaClassHelper.ReportUtils,
        LoadJavaClassHelper.AdUtils, LoadJavaClassHelper.AdTestView, PlatformActivity.GameClass,
        "com.vizavodo.cnchannel.nativeutil.ChannelNativeUtility",
        "com.vizavodo.cnchannel.channel.analytics.KuaiShouAnalyticsWrapper",
        "com.vizavodo.cnchannel.channel.analytics.RangersAppLogWrapper",
        "com.pellix.policy.gdpr.GDPRController", "com.antiaddiction.sdk.AntiAddictionKit", "com.pellix.smssdk.SmsLoginHelp",
        "com.pellix.Login.PellixLoginUtils", "com.pellix.share.PellixShareUtils", "com.pellix.gppay.PaySdk", "com.appsflyer.AppsFlyerLib",
    ];

    /// <summary>
    /// Field initializers run before the base constructor, so App has its stage even while the base
    /// is being built.
    /// </summary>
    private readonly PanelStage stage = new();
    private readonly List<object> callbacks = [];

    /// <param name="channel">The release channel.</param>
    /// <param name="answer">What a platform answers to everything; null for the desktop's own stand-ins.</param>
    /// <param name="run">From 0; each run is at another time.</param>
    public KitWalk(string channel, int? answer, int run)
        : base(answer != 0)
    {
        // Run 0 keeps the stage's time and run 1 is 47 minutes later, which makes values that
        // depend on the time differ between the runs.
        stage.App.Clock.Offset += TimeSpan.FromMinutes(run * 47);
        stage.App.Get<GameWatch>().Allow("");
        stage.App.Get<EventLog>().Open();
        KitSettings.Channel = channel;
        // Null registers nothing with the bridge, which leaves the desktop's own classes in place.
        if (answer is not { } number) return;
        var bridge = stage.App.Get<JavaBridge>();
        foreach (var name in kitClasses) bridge.Register(name, StandIn(name[(name.LastIndexOf('.') + 1)..]));
        bridge.Register(PlatformActivity.PlayerClass, new Player(StandIn("Activity")));

        KitStandIn StandIn(string name) => new(name, number, Notes.Add, callbacks);
    }

    protected override App App => stage.App;

    public override void Dispose() => stage.Dispose();

    public void Visit(Type type)
    {
        // Listening starts before the instance is made, so that messages sent while it is being
        // made can be heard.
        ListenTo(type);
        var kit = InstanceOf(type);
        Note(type.Name, () => null);
        CallAll(type, kit);
        if (type == typeof(OstrelMgr)) CountUp(type, kit!);
        for (var i = 0; i < callbacks.Count; i++)
        {
            Note(callbacks[i].GetType().Name, () => null);
            CallAll(callbacks[i].GetType(), callbacks[i]);
        }

        // Otherwise the next type's visit would call these callbacks again.
        callbacks.Clear();
    }

    /// <summary>Tells which counts are reported: each number grows while the others stay, as on a first day and on a later one.</summary>
    private void CountUp(Type type, object reporter)
    {
        foreach (var method in MethodsOf(type))
        {
            var parameters = method.GetParameters();
            // Methods with a parameter of another type are passed over. One without parameters
            // gets past this test, but the loop below then has nothing to count.
            if (parameters.Any(parameter => parameter.ParameterType != typeof(int))) continue;
            foreach (var (i, counted) in parameters.Index())
            {
                Note($"{type.Name}.{method.Name} by {counted.Name}", () =>
                {
                    // Each parameter is counted from 1 to 60 twice, with the others at 1 and then
                    // at 4, so one line covers 120 calls.
                    foreach (var other in new[] { FirstDay, LaterDay })
                    {
                        // Parameters with a default keep it rather than taking the day's number.
                        // The counted one is overwritten before the first call.
                        var arguments = parameters.Select(each => each.HasDefaultValue ? each.DefaultValue : other).ToArray();
                        for (var count = 1; count <= HighestCount; count++)
                        {
                            arguments[i] = count;
                            method.Invoke(reporter, arguments);
                        }
                    }

                    return null;
                });
            }
        }
    }

    /// <summary>
    /// Methods declared in PELLIXAbstractAd are left out, but a subclass's overrides stay, since
    /// they are declared there. False sorts before true, so names starting with "Init" come first;
    /// the metadata token then gives a fixed order, which reflection doesn't promise.
    /// </summary>
    protected override IEnumerable<MethodInfo> MethodsOf(Type type) => type.GetMethods(Public)
        .Where(method => method is { IsSpecialName: false, IsGenericMethod: false } && !restless.Contains(method.Name)
            && method.DeclaringType!.Assembly == typeof(KitSettings).Assembly && method.DeclaringType != typeof(PELLIXAbstractAd))
        .OrderBy(method => !method.Name.StartsWith("Init", StringComparison.Ordinal)).ThenBy(method => method.MetadataToken);

    protected override void Finish()
    {
        App.Frames(2);
        // An advert left open would cover the following calls. It is closed as watched, and the
        // game runs on for 0.6 seconds so that the reward still arrives.
        if (App.World.FindComponent<HouseAd>() is { } ad)
        {
            ad.Close(isWatched: true);
            App.Run(SecondsForReward);
        }

        CurrencyVerificationManager.Instance.EndQuestions();
    }

    private sealed record Player(KitStandIn currentActivity);
}
