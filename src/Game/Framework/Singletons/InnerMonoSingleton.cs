using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>
/// A component of which the running application uses one: the first that a scene brings, or one on an object of its own that
/// goes with the scene.
/// </summary>
public abstract class InnerMonoSingleton<T> : Component
    where T : InnerMonoSingleton<T>, new()
{
    private static readonly AppLocal<T?> instance = new();

    public static T Instance
    {
        get
        {
            if (instance.Value != null) return instance.Value;

            if (App.Current.World.FindComponent<T>() is { } found) found.Register();
            else new SceneObject("[Singleton]" + typeof(T).Name).Add<T>();
            return instance.Value!;
        }
    }

    protected override void OnCreated()
    {
        if (instance.Value == null) Register();
    }

    /// <summary>Runs once, when this component becomes the singleton instance.</summary>
    protected virtual void InitSingleton()
    {
    }

    private void Register()
    {
        instance.Value = (T)this;
        InitSingleton();
    }
}
