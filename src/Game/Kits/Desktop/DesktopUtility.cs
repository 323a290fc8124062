using Brenvale.Engine;

namespace Brenvale.Game.Kits;

/// <summary>Stands in for what a phone tells and does. A desktop has no tracking identifiers.</summary>
internal sealed class DesktopUtility
{
    private const int OnlyGroup = 1;

    private static Device Device => App.Current.Get<Device>();

    public void init(object activity)
    {
    }

    public string getAndroidId(object activity) => "";

    public string getIMEI(object activity) => "";

    public string getMcc(object activity) => KitSettings.MobileCountryCode;

    public int getABTestType(object activity) => OnlyGroup;

    /// <summary>Without the address of an article, the shop opens at its front page.</summary>
    public void openTaobao(object activity, string url) => Device.Open(url == "" ? HttpUrlConfig.ModelShopUrl : url);

    public void openWebviewByUrl(object activity, string url) => Device.Open(url);

    /// <summary>Players rate the game where they got it.</summary>
    public void doRateUsAtGP(object activity) => Device.Open(HttpUrlConfig.GameGPURL_ANDROID);

    public void copyToClipboar(object activity, string text) => Device.Desktop.Clipboard = text;

    /// <summary>Programs from the network are neither fetched nor started.</summary>
    public void downloadApk(object activity, string url, string title) => downloadApk(activity, url, title, "PellixNativeUtil", false);

    public void downloadApk(object activity, string url, string title, string receiver, bool startsInstallation) =>
        KitAnswer.Send(receiver, nameof(PellixNativeUtil.ApkDownloadFail), "A desktop installs no packages.");
}
