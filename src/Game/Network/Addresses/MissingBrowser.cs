using Brenvale.Engine;

namespace Brenvale.Game.Network;

/// <summary>Gives the player the address of a page that no browser could open.</summary>
internal static class MissingBrowser
{
    private static Device Device => App.Current.Get<Device>();

    public static void Init() => Device.BrowserMissing.Add(Explain);

    private static void Explain(string address)
    {
        Device.Desktop.Clipboard = address;
        RequestDialogs.Tell(Texts.Get(TextId.NoBrowser, address));
    }
}
