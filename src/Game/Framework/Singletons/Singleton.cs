using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>
/// A component that outlives every scene. Once one was destroyed the application is ending, and nobody gets a new one.
/// </summary>
public abstract class Singleton<T> : Component
    where T : Singleton<T>, new()
{
    private static readonly AppLocal<T?> instance = new();
    private static readonly AppLocal<bool> applicationIsQuitting = new();

    /// <summary>The one component; null while the application ends.</summary>
    public static T? Instance
    {
        get
        {
            if (applicationIsQuitting.Value) return null;
            if (instance.Value != null) return instance.Value;
            return instance.Value = App.Current.World.FindComponent<T>() ?? Make();
        }
    }

    protected override void OnDestroyed() => applicationIsQuitting.Value = true;

    private static T Make()
    {
        var holder = new SceneObject("(singleton) " + typeof(T).FullName) { IsKept = true };
        return holder.Add<T>();
    }
}
