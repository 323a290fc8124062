using Brenvale.Engine;

namespace Brenvale.Game.Kits;

/// <summary>
/// Stands in for a phone's ways to share. The player gets the picture as a file or the text in the clipboard, and sends it on as they
/// like.
/// </summary>
internal sealed class DesktopSharing : IAcceptsAnyCall
{
    public object? Take(string method, object?[] arguments)
    {
        // None of the apps that the game could ask for runs on a desktop.
        if (method.StartsWith("is", StringComparison.Ordinal)) return false;

        var isShared = method == "shareToSystem" && Share((string)arguments[2]!, (string)arguments[3]!);
        KitAnswer.Send("LoginUtil", nameof(PellixShareUtils.shareCallBack), isShared ? "1" : "0");
        return null;
    }

    private static bool Share(string text, string picture)
    {
        if (picture != "") return DesktopAlbum.TrySave(() => File.ReadAllBytes(picture));
        if (text == "") return false;

        App.Current.Get<Device>().Desktop.Clipboard = text;
        UIManager.Instance.ShowToast(Texts.Get(TextId.Copied));
        return true;
    }
}
