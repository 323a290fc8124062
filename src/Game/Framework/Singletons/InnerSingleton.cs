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

            // The instance is stored before it initialises, so that its dependencies can refer to it.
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
