using System.Collections.Frozen;
using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Kits;

/// <summary>The maker's own kit: takes reports to where they belong. Its remote settings and promotions are not in use.</summary>
[ObjectName("Nativeutil")]
public sealed class PellixUtils : KeptSingleton<PellixUtils>
{
    /// <summary>Players write these rows themselves.</summary>
    internal const string FeedbackTable = "brenvale_games_feedback";

    /// <summary>Tells whether the server took a feedback report.</summary>
    public Action<bool>? OnFeedbackSent;

    private static readonly AppLocal<Signal<bool>> rewarded = new(() => new());
    private static readonly AppLocal<Signal> closed = new(() => new());

    private static readonly FrozenDictionary<string, string> languageCodes =
        """
        English en French fr Spanish es Portuguese pt Italian it German de ChineseSimplified zh_cn ChineseTraditional zh_tw
        Japanese ja Korean ko Russian ru Arabic ar Indonesian id Turkish tr Norwegian nb Finnish fi Swedish sv Vietnamese vi
        Dutch nl Malay ms Thai th Hindi hi Polish pl Czech cs Slovak sk Ukrainian uk Croatian hr Romanian ro Hebrew he
        """.Split([' ', '\n', '\r'], StringSplitOptions.RemoveEmptyEntries).Chunk(2).ToFrozenDictionary(pair => pair[0], pair => pair[1]);

    /// <summary>Raised with true after one of the maker's own promotional videos.</summary>
    public static Signal<bool> OnRewardVideoRewarded => rewarded.Value;

    /// <summary>Raised before <see cref="OnRewardVideoRewarded"/>.</summary>
    public static Signal OnRewardVideoClosed => closed.Value;

    public static void Initialize() => _ = Instance;

    public void DataEvent(string name, params object?[] args) => Log.Info("data______ " + name);

    public void onGameExit() => DataEvent("onGameExit");

    /// <summary>What players write goes to the game's server; analytics events stay in their own event log.</summary>
    public void ReportData(string tableName, string data)
    {
        if (tableName != FeedbackTable)
        {
            App.Current.Get<EventLog>().Write("report", $"{tableName} {data}");
            return;
        }

        var request = WebRequest.Post($"{HttpUrlConfig.ApiRoot}/{DataReport.Path}", Json.Write(new DataReport(tableName, data)));
        StartRoutine(PlainRequest.Send<object>(request, reply => OnFeedbackSent.Raise(reply?.code == NetWorkErrorCode.OK)));
    }

    public void startWebView(string url) => PellixNativeUtil.Instance.startWebView(url);

    public void PullCloudConfigData(string language) =>
        Log.Info("PullCloudConfigData===:" + languageCodes.GetValueOrDefault(language, language));

    public string getStringValue(int func_type, string section, string key, string defValue) => defValue;

    public bool CanShowOpenScreen(int scenes, bool isNewPlayer) => false;

    public void ShowOpenScreen()
    {
    }

    public bool CanShowResultCard() => false;

    public string GetResultCardData() => "";

    public void ClickResultCard(string jsonData)
    {
    }

    public bool CanShowRewardedVideo(int scene, bool isClicked) => false;

    public bool ShowRewardedVideo(int scene) => false;

    /// <summary>Called by the kit. The player gets the reward whether or not the video was seen to its end.</summary>
    public void onVideoClosed(string text)
    {
        Log.Info("onVideoClosed completion: " + text);
        closed.Value.Raise();
        rewarded.Value.Raise(true);
    }

    /// <summary>Called by the kit.</summary>
    public void onVideoShowFail(string text) => Log.Info("onVideoShowFail " + text);

    protected override void OnPause(bool isPaused) => DataEvent(isPaused ? "onPause" : "onResume");
}
