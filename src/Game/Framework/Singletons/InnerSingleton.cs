using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>A manager with one lazily created instance per application.</summary>
public abstract class InnerSingleton<T>
    where T : InnerSingleton<T>, new()
{
    private static readonly AppLocal<T?> instance = new();

    public static T Instance
    {
        get
        {
            ref var one = ref instance.Value;
            if (one is not null) return one;

            // It is known before it sets itself up: what it uses then may ask for it.
            one = new T();
            one.InitSingleton();
            return one;
        }
    }

    /// <summary>Runs once, right after the manager was made.</summary>
    protected virtual void InitSingleton()
    {
    }
}
