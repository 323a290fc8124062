using System.Reflection;
using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>
/// A component that the running application has once and keeps through every scene. It is found or made on first use; a
/// second one destroys its own object.
/// </summary>
public abstract class KeptSingleton<T> : Component
    where T : KeptSingleton<T>, new()
{
    private static readonly AppLocal<T?> instance = new();

    public static T Instance
    {
        get
        {
            if (instance.Value != null) return instance.Value;
            return instance.Value = App.Current.World.FindComponent<T>() ?? Make();
        }
    }

    protected override void OnCreated()
    {
        if (instance.Value != null && instance.Value != this)
        {
            Owner.Destroy();
            return;
        }

        instance.Value = (T)this;
        Owner.IsKept = true;
        InitSingleton();
    }

    /// <summary>Runs once, when this component becomes the singleton instance.</summary>
    protected virtual void InitSingleton()
    {
    }

    private static T Make()
    {
        if (typeof(T).GetCustomAttribute<ObjectNameAttribute>() is not { } named) return new SceneObject(typeof(T).Name).Add<T>();
        return (App.Current.World.Find(named.Name) ?? new SceneObject(named.Name)).Add<T>();
    }
}
