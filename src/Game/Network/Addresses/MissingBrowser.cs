using Brenvale.Engine;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Network;

/// <summary>Gives the player the address of a page that no browser could open.</summary>
internal static class MissingBrowser
{
    public static void Explain(string address)
    {
        App.Current.Get<Device>().Desktop.Clipboard = address;
        RequestDialogs.Tell(Texts.Get(TextId.NoBrowser, address));
    }
}
