/*
 * Passes a picture to PellixNativeUtil as bytes, a file path or Base64 text, and raises the
 * outcome through Tell. The kit can also report an outcome itself, as text, where only "true"
 * means success. The signal does not say which picture it concerns.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Kits;

/// <summary>Puts pictures into the player's album.</summary>
[ObjectName("PellixPhotosAlbumUtils")]
public sealed class PellixPhotosAlbumUtils : KeptSingleton<PellixPhotosAlbumUtils>
{
    /// <summary>Raised with the outcome of the latest save.</summary>
    public Signal<bool> OnSdksNativeSaveToPhtonResult { get; } = new();

    public void SaveToGallery(byte[] jpgbyte)
    {
        Tell(PellixNativeUtil.Instance.SaveToGallery(jpgbyte));
        // Logged whether or not the picture was saved.
        Log.Info("End Save");
    }

    public void SaveToGalleryByPath(string path) => Tell(PellixNativeUtil.Instance.SaveToGalleryByPathOnAndroid(path));

    public void SaveToGalleryByBase64Data(string base64Data) =>
        Tell(PellixNativeUtil.Instance.SaveToGalleryByBase64DataOnAndroid(base64Data));

    /// <summary>Called by the kit.</summary>
    public void OnSdksNativeSaveToPhtonResultCall(string result) => Tell(result == "true");

    private void Tell(bool isSaved) => OnSdksNativeSaveToPhtonResult.Raise(isSaved);
}
