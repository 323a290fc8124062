/*
 * Forwards questions and shares to the kit's object by method name, through Has and Share. A share
 * returns nothing: its outcome arrives later in shareCallBack, where "1" means success and any
 * other text failure, and goes out through onShareResultEvent. That signal does not name the share
 * it belongs to. Without a Kit the questions answer false and the shares do nothing, so no outcome
 * follows from them. Call Initialize first if infoJsonStr is to hold a text.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Kits;

/// <summary>
/// Shares pictures, texts and links. The game shares through the system; the other ways lead to single apps. It stands on the object
/// of <see cref="PellixLoginUtils"/>, to which the kit sends all its answers.
/// </summary>
[ObjectName("LoginUtil")]
public sealed class PellixShareUtils : KitBridge<PellixShareUtils>
{
    /// <summary>
    /// Written only by Initialize; a later call replaces the text.
    /// </summary>
    private static readonly AppLocal<string?> info = new();

    /// <summary>Raised with the outcome of the latest share.</summary>
    public Signal<bool> onShareResultEvent { get; } = new();

    /// <summary>
    /// Empty, never null, until Initialize has stored a text.
    /// </summary>
    public static string infoJsonStr => info.Value ?? "";

    protected override string ClassName => "com.pellix.share.PellixShareUtils";

    public static void Initialize(string infoJson)
    {
        // Stored before Instance is read, so that code which runs while the instance is being made
        // already finds the text.
        info.Value = infoJson;
        // Read only for its effect; the value itself is not needed.
        _ = Instance;
    }

    /// <summary>
    /// False has two meanings, here and in the questions below: the app is missing, or there is no
    /// Kit to ask.
    /// </summary>
    public bool IsFacebookInstalled() => Has("isFacebookInstalled");

    public bool IsMessengerInstalled() => Has("isMessengerInstalled");

    public bool IsTwitterInstalled() => Has("isTwitterInstalled");

    public bool IsWechatInstalled() => Has("isWechatInstalled");

    public bool IsQQInstalled() => Has("isQQInstalled");

    public bool IsSinaWeiboInstalled() => Has("isSinaWeiboInstalled");

    /// <param name="sceneType">Where in the game the player shares, here and below.</param>
    /// <param name="imgPath">The file of a picture, or empty.</param>
    public void ShareToSystem(int sceneType, string msg, string imgPath) => Share("shareToSystem", sceneType, msg, imgPath);

    /// <summary>
    /// The texts are matched by position only, so two swapped strings still compile and reach the
    /// kit in the wrong places. Here the page comes first, then title, description and picture.
    /// </summary>
    public void ShareWebPageUrlToFacebookTimeLine(int sceneType, string webPageUrl, string title, string description, string imageUrl) =>
        Share("shareWebPageUrlToFacebookTimeLine", sceneType, webPageUrl, title, description, imageUrl);

    public void ShareImageToFacebookTimeLine(int sceneType, string imagePath) =>
        Share("shareImageToFacebookTimeLine", sceneType, imagePath);

    public void ShareWebPageUrlToFacebookMessenger(int sceneType, string webPageUrl, string title, string description, string imageUrl) =>
        Share("shareWebPageUrlToFacebookMessenger", sceneType, webPageUrl, title, description, imageUrl);

    public void ShareImageToFacebookMessenger(int sceneType, string imagePath) =>
        Share("shareImageToFacebookMessenger", sceneType, imagePath);

    /// <summary>
    /// The description comes before the link here, whereas the Facebook methods begin with the
    /// link.
    /// </summary>
    public void ShareToTwitter(int sceneType, string description, string targetUrl, string imgPath) =>
        Share("shareToTwitter", sceneType, description, targetUrl, imgPath);

    /// <param name="targetScene">Where in the app it goes: a chat, the timeline, the favourites. The same below.</param>
    public void ShareTextToWechat(int sceneType, string text, int targetScene) => Share("shareTextToWechat", sceneType, text, targetScene);

    public void ShareImageToWechat(int sceneType, string imagePath, int targetScene) =>
        Share("shareImageToWechat", sceneType, imagePath, targetScene);

    /// <summary>
    /// The order differs from the Facebook methods: title and description come first, then the
    /// page. The target is last.
    /// </summary>
    public void ShareWebPageUrlToWechat(
        int sceneType, string title, string description, string webPageUrl, string thumbImagePath, int targetScene) =>
        Share("shareWebPageUrlToWechat", sceneType, title, description, webPageUrl, thumbImagePath, targetScene);

    public void ShareTextToQQ(int sceneType, string text, int targetScene) => Share("shareTextToQQ", sceneType, text, targetScene);

    public void ShareImageToQQ(int sceneType, string appName, string localImagePath, int targetScene) =>
        Share("shareImageToQQ", sceneType, appName, localImagePath, targetScene);

    /// <summary>
    /// The app's name follows the scene, and the picture comes before the link, the reverse of the
    /// WeChat method.
    /// </summary>
    public void ShareWebPageUrlToQQ(
        int sceneType, string appName, string title, string summary, string imageUrl, string targetUrl, int targetScene) =>
        Share("shareWebPageUrlToQQ", sceneType, appName, title, summary, imageUrl, targetUrl, targetScene);

    public void ShareTextToSinaWeibo(int sceneType, string text, int targetScene) =>
        Share("shareTextToSinaWeibo", sceneType, text, targetScene);

    public void ShareImageToSinaWeibo(int sceneType, string imagePath, int targetScene) =>
        Share("shareImageToSinaWeibo", sceneType, imagePath, targetScene);

    public void ShareWebPageUrlToSinaWeibo(
        int sceneType, string title, string description, string webPageUrl, string thumbImagePath, int targetScene) =>
        Share("shareWebPageUrlToSinaWeibo", sceneType, title, description, webPageUrl, thumbImagePath, targetScene);

    /// <summary>Called by the kit.</summary>
    public void shareCallBack(string result) => onShareResultEvent.Raise(result == "1");

    /// <summary>
    /// Without a Kit the call gives null, and the comparison with true turns that into false.
    /// </summary>
    private bool Has(string question) => Kit?.Call<bool>(question) == true;

    /// <summary>
    /// Puts Activity in front and spreads the other arguments into one flat list, since the kit's
    /// methods take them singly. ShareTextToQQ(3, "hi", 0) calls shareTextToQQ with Activity, 3,
    /// "hi" and 0. The method name is plain text that the compiler cannot check, so a name changed
    /// here must also exist in the kit.
    /// </summary>
    private void Share(string method, params object[] arguments) => Kit?.Call(method, [Activity, .. arguments]);
}
