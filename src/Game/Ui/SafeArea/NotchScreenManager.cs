/*
 * Asks a Java library about the notch; the answer comes later through NotchJavaCallback, which
 * posts Take to the main thread, where the flag is set and the padding refreshed.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Ui;

/// <summary>Asks the platform whether the screen has a notch.</summary>
public sealed class NotchScreenManager : KeptSingleton<NotchScreenManager>
{
    private const string NotchLibrary = "com.dravo.notchlib.NotchScreenUtils";

    /// <summary>False until the answer has come.</summary>
    public bool IsNotchScreen { get; private set; }

    public void GetNotchInfo()
    {
        var bridge = App.Current.Get<JavaBridge>();
        // Without an activity or the library nothing is asked, so IsNotchScreen keeps its value
        // and no refresh follows.
        if (PlatformActivity.Current is not { } activity) Log.Warning("NotchScreenManager not found SingletonHolder.instance_context");
        else if (bridge.Has(NotchLibrary)) bridge.Find(NotchLibrary).Call("getNotchInfo", activity, new NotchJavaCallback(Take));
    }

    private void Take(string result)
    {
        IsNotchScreen = result == "1";
        SafeAreaController.Instance.RefreshAndroidPhonePadding();
    }
}
