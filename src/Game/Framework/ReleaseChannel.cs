using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>The store or region for which this installation is made; a setting of the device.</summary>
public static class ReleaseChannel
{
    private const string Key = "Kits.Channel";
    private const string Overseas = "hwglobal";

    /// <summary>Decides over languages, logins, payments and offers. The usual one follows the system's language.</summary>
    public static string Name
    {
        get => App.Current.Get<Settings>().GetText(Key, Overseas);
        set => App.Current.Get<Settings>().Set(Key, value);
    }

    public static bool IsOverseas => Name == Overseas;
}
