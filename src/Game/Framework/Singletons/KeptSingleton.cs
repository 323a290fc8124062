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

    /// <summary>The name of the object that carries it when no scene brings one; messages from outside are sent to it.</summary>
    protected virtual string ObjectName => typeof(T).Name;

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

    /// <summary>Runs once, when this component becomes the one that everybody uses.</summary>
    protected virtual void InitSingleton()
    {
    }

    private static T Make()
    {
        var made = new SceneObject(typeof(T).Name).Add<T>();
        made.Name = made.ObjectName;
        return made;
    }
}
