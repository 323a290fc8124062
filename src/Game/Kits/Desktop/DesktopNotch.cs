using Brenvale.Engine;

namespace Brenvale.Game.Kits;

/// <summary>Stands in for the library that knows a phone's notch. Windows have none.</summary>
internal sealed class DesktopNotch
{
    public void getNotchInfo(object activity, object callback) => new JavaObject(callback).Call("onResult", "0", "");
}
