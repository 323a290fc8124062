using System.Globalization;
using Brenvale.Engine;

namespace Brenvale.Game.Kits;

/// <summary>What the device tells of itself, and what the game asks of it: pages, clipboard, gallery.</summary>
[ObjectName("PellixNativeUtil")]
public sealed class PellixNativeUtil : KitBridge<PellixNativeUtil>
{
    private static readonly AppLocal<Signal<int>> progress = new(() => new());
    private static readonly AppLocal<Signal> downloadFailed = new(() => new());
    private static readonly AppLocal<Signal> installFailed = new(() => new());

    private readonly JavaObject? commons = LoadJavaClassHelper.LoadJavaClass(LoadJavaClassHelper.Commons);
    private readonly JavaObject? bitmaps = LoadJavaClassHelper.LoadJavaClass(LoadJavaClassHelper.BitmapUtility);
    private readonly JavaObject? downloads = LoadJavaClassHelper.LoadJavaClass(LoadJavaClassHelper.ApkDownloadManager);

    /// <summary>Raised with the percentage of a new version that has been downloaded.</summary>
    public static Signal<int> updatePercentProcess => progress.Value;

    public static Signal ApkDownloadFailedAction => downloadFailed.Value;

    public static Signal ApkInstallFailAction => installFailed.Value;

    protected override string ClassName => LoadJavaClassHelper.Utility;

    /// <summary>Opens this device's account: never log or show it, and give it to nobody but the account service.</summary>
    public string GetDeviceId() => App.Current.Get<Device>().Id;

    /// <summary>The device's tracking identifier; empty where there is none.</summary>
    public string getAndroidId() => Kit?.Call<string>("getAndroidId", Activity) ?? "";

    public string getIMEI() => Kit?.Call<string>("getIMEI", Activity) ?? "";

    /// <summary>The mobile country code; empty where there is no mobile network.</summary>
    public string GetMcc() => Kit?.Call<string>("getMcc", Activity) ?? "";

    /// <summary>The player's A/B test group.</summary>
    public int getABTestType() => Kit?.Call<int>("getABTestType", Activity) ?? 0;

    /// <summary>Opens a page of a shop in the browser.</summary>
    public void OpenTaobao(string url) => Kit?.Call("openTaobao", Activity, url);

    public void startWebView(string url) => Kit?.Call("openWebviewByUrl", Activity, url);

    /// <summary>Lets the player rate the game.</summary>
    public void pullupAppReview() => Kit?.Call("doRateUsAtGP", Activity);

    public void CopyToClipboard(string text) => commons?.Call("copyToClipboar", Activity, text);

    /// <summary>Puts a picture among the player's own; false when that failed.</summary>
    public bool SaveToGallery(byte[] picture) => bitmaps?.Call<bool>("saveImageToGalleryByFilePath", Activity, picture) == true;

    public bool SaveToGalleryByPathOnAndroid(string path) => bitmaps?.Call<bool>("saveImageToGalleryByFilePath", Activity, path) == true;

    public bool SaveToGalleryByBase64DataOnAndroid(string base64Data) =>
        bitmaps?.Call<bool>("saveImageToGalleryByBase64Data", Activity, base64Data) == true;

    public void DownloadApk(string apkDownloadUrl, string appName) => downloads?.Call("downloadApk", Activity, apkDownloadUrl, appName);

    /// <param name="startupApkInstallInitiative">Installs the new version as soon as it is there.</param>
    public void DownloadApk(string apkDownloadUrl, string appName, bool startupApkInstallInitiative) =>
        downloads?.Call("downloadApk", Activity, apkDownloadUrl, appName, Name, startupApkInstallInitiative);

    /// <summary>Called by the kit, as the methods below.</summary>
    public void ApkDownloadProgress(string text)
    {
        if (int.TryParse(text, CultureInfo.InvariantCulture, out var percent)) progress.Value.Raise(percent);
    }

    public void ApkDownloadFail(string text)
    {
        Log.Info("ApkDownloadFail " + text);
        downloadFailed.Value.Raise();
    }

    public void ApkInstallFail(string text)
    {
        Log.Info("ApkInstallFail " + text);
        installFailed.Value.Raise();
    }

    public void ApkDownloadSuccess(string text) => Log.Info("ApkDownloadSuccess " + text);

    public void ApkDownloadProgressDownloadedSize(string text) => Log.Info("ApkDownloadProgressDownloadedSize " + text);

    protected override void InitSingleton()
    {
        base.InitSingleton();
        Kit?.Call("init", Activity);
    }
}
