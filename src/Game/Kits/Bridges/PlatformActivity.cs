using Brenvale.Engine;

namespace Brenvale.Game.Kits;

/// <summary>The activity in which the platform runs the game; most calls of the kits want it as their first argument.</summary>
public static class PlatformActivity
{
    /// <summary>The engine's own class on the platform, which knows the activity.</summary>
    public const string PlayerClass = "com.brenvale.engine.Player";

    /// <summary>The game's own class on the platform.</summary>
    public const string GameClass = "com.puzzle.brenvale.NativeCopyFile";

    private static readonly AppLocal<JavaObject?> current = new();

    /// <summary>Null where nothing stands in for the platform.</summary>
    public static JavaObject? Current => current.Value ??= Find();

    private static JavaObject? Find()
    {
        var bridge = App.Current.Get<JavaBridge>();
        return bridge.Has(PlayerClass) ? bridge.Find(PlayerClass).Field("currentActivity") : null;
    }
}
