using System.Globalization;
using Brenvale.Engine;

namespace Brenvale.Game.Kits;

/// <summary>Stands in for the game's own class on the platform, which knows how the game was built.</summary>
internal sealed class DesktopBuild
{
    /// <summary>The desktop has no in-game updater.</summary>
    public bool isCheckUpdate() => KitSettings.IsCheckUpdate;

    public string ChannelToolsGetFlavor() => KitSettings.Flavor;

    /// <summary>The version as a number, one digit a part.</summary>
    public int GetVersionCode() => int.Parse(App.Current.Get<Device>().AppVersion.Replace(".", ""), CultureInfo.InvariantCulture);
}
