using Brenvale.Engine;

namespace Brenvale.Game.Kits;

/// <summary>
/// The game's side of one class of the native kit. The kit sends its answers to the bridge's scene object, by the names of the
/// methods that take them.
/// </summary>
public abstract class KitBridge<T> : KeptSingleton<T>
    where T : KitBridge<T>, new()
{
    /// <summary>The activity in which the game runs: the first argument of most calls.</summary>
    protected static JavaObject? Activity => PlatformActivity.Current;

    /// <summary>The kit's class; null where the platform has none, and then nothing happens.</summary>
    protected JavaObject? Kit { get; private set; }

    /// <summary>The full name of the kit's class.</summary>
    protected abstract string ClassName { get; }

    protected override void InitSingleton() => Kit = LoadJavaClassHelper.LoadJavaClass(ClassName);
}
