using Brenvale.Engine;

namespace Brenvale.Game.Kits;

/// <summary>Stands in for the library that knows a phone's notch. Windows have none, unless the host gives them one.</summary>
internal sealed class DesktopNotch
{
    public void getNotchInfo(object activity, object callback)
    {
        var screen = App.Current.Screen;
        if (screen.NotchHeight > 0) new JavaObject(callback).Call("onResult", "1", $"0,0,{screen.Width},{screen.NotchHeight}");
        else new JavaObject(callback).Call("onResult", "0", "");
    }
}
