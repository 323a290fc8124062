using System.Reflection;
using Brenvale.Engine;
using Brenvale.Game.Ads;
using Brenvale.Game.Kits;
using Brenvale.Game.Tests.Ui;

namespace Brenvale.Game.Tests.Records;

/// <summary>Calls the public methods of a class that belongs to a platform's kit, and tells what each brings about.</summary>
internal sealed class KitWalk : IDisposable
{
    private const string Nothing = "nothing";
    private const float SecondsForReward = 0.6f;
    private const BindingFlags Public = BindingFlags.Public | BindingFlags.Instance | BindingFlags.Static;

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

    private readonly PanelStage stage = new();
    private readonly List<string> notes = [];
    private readonly List<object> callbacks = [];
    private readonly Dictionary<string, string> lines = [];

    private readonly bool agrees;

    /// <summary>For the lines of calls with other arguments than usual: whether a text tells no more than that of the usual call.</summary>
    private readonly Dictionary<string, Predicate<string>> unusual = [];

    /// <param name="channel">The release channel.</param>
    /// <param name="answer">What a platform answers to everything; null for the desktop's own stand-ins.</param>
    /// <param name="run">From 0; each run is at another time.</param>
    public KitWalk(string channel, int? answer, int run)
    {
        stage.App.Clock.Offset += TimeSpan.FromMinutes(run * 47);
        stage.App.Get<GameWatch>().Allow("");
        stage.App.Get<EventLog>().Open();
        KitSettings.Channel = channel;
        agrees = answer != 0;
        if (answer is not { } number) return;
        var bridge = stage.App.Get<JavaBridge>();
        foreach (var name in kitClasses) bridge.Register(name, StandIn(name[(name.LastIndexOf('.') + 1)..]));
        bridge.Register(PlatformActivity.PlayerClass, new Player(StandIn("Activity")));

        KitStandIn StandIn(string name) => new(name, number, notes.Add, callbacks);
    }

    public void Dispose() => stage.Dispose();

    public void Visit(Type type)
    {
        foreach (var signal in type.GetProperties(Public | BindingFlags.FlattenHierarchy))
        {
            if (!signal.PropertyType.IsAssignableTo(typeof(SignalBase))) continue;
            var owner = signal.GetMethod!.IsStatic ? null : InstanceOf(type);
            SignalListener.Listen((SignalBase)signal.GetValue(owner)!, signal.Name, notes.Add);
        }

        CallAll(type, InstanceOf(type));
        for (var i = 0; i < callbacks.Count; i++) CallAll(callbacks[i].GetType(), callbacks[i]);
        callbacks.Clear();
    }

    /// <summary>What came of the calls from which something came. Those with unusual arguments must show something new.</summary>
    public Dictionary<string, string> ReadLines()
    {
        foreach (var (step, _, text) in StepLog.Read(stage.App).Where(line => lines.ContainsKey(line.Step)))
            lines[step] = lines[step] == Nothing ? $"reports {text}" : $"{lines[step]}; reports {text}";
        return lines.Where(line => line.Value != Nothing && !unusual.GetValueOrDefault(line.Key, _ => false)(line.Value)).ToDictionary();
    }

    private static object? InstanceOf(Type type) =>
        type.GetProperty("Instance", BindingFlags.Public | BindingFlags.Static | BindingFlags.FlattenHierarchy)?.GetValue(null);

    private static IEnumerable<MethodInfo> MethodsOf(Type type) => type.GetMethods(Public)
        .Where(method => method is { IsSpecialName: false, IsGenericMethod: false } && !restless.Contains(method.Name)
            && method.DeclaringType!.Assembly == typeof(KitSettings).Assembly && method.DeclaringType != typeof(PELLIXAbstractAd))
        .OrderBy(method => !method.Name.StartsWith("Init", StringComparison.Ordinal)).ThenBy(method => method.MetadataToken);

    private static bool IsSame(string text, object argument, string usualText, object usualArgument)
    {
        var (own, usual) = (SignalListener.Describe(argument), SignalListener.Describe(usualArgument));
        return text.Replace(own, usual, StringComparison.Ordinal) == usualText
            || (argument is Enum && text.Replace($"={argument:D}&", $"={usualArgument:D}&", StringComparison.Ordinal) == usualText);
    }

    private void CallAll(Type type, object? instance)
    {
        Note(type.Name, () => null);
        foreach (var method in MethodsOf(type))
        {
            var samples = SampleArguments.Of(method, agrees).ToList();
            var line = $"{type.Name}.{method.Name}";
            if (lines.ContainsKey(line)) line += $"/{samples[0].Arguments.Length}";
            foreach (var (name, arguments) in samples)
            {
                if (name != "") unusual[line + name] = text => IsSame(text, arguments[0]!, lines[line], samples[0].Arguments[0]!);
                Note(line + name, () => method.Invoke(instance, arguments));
            }
        }
    }

    private void Note(string line, Func<object?> call)
    {
        StepLog.Begin(stage.App, line);
        var (logged, panels) = (stage.App.Log.Lines.Count, stage.Panels.OpenStates.ToList());
        try
        {
            if (call() is { } answer && answer is IConvertible) notes.Add(FormattableString.Invariant($"answers {answer}"));
        }
        catch (TargetInvocationException failure)
        {
            notes.Add($"fails with {failure.InnerException!.GetType().Name}");
        }

        stage.App.Frames(2);
        if (stage.App.World.FindComponent<HouseAd>() is { } ad)
        {
            ad.Close(isWatched: true);
            stage.App.Run(SecondsForReward);
        }

        notes.AddRange(stage.Panels.OpenStates.Except(panels).Select(panel => $"opens {panel}"));
        var errors = stage.App.Log.Lines.Skip(logged).Where(entry => entry.Level == LogLevel.Error);
        notes.AddRange(errors.Select(entry => $"logs {entry.Text.Split('\n')[0]}"));
        lines[line] = string.Join("; ", notes.DefaultIfEmpty(Nothing));
        notes.Clear();
        CurrencyVerificationManager.Instance.EndQuestions();
        stage.Panels.HideAllUI();
    }

    private sealed record Player(KitStandIn currentActivity);
}
