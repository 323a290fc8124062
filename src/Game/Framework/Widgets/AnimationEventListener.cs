using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>Forwards the clip events of the animator on its object.</summary>
public sealed class AnimationEventListener : Component
{
    public StringDelegate? OnStringDelegate;

    /// <param name="obj">The object with the animator.</param>
    /// <param name="message">The event's argument.</param>
    public delegate void StringDelegate(SceneObject obj, string message);

    /// <summary>The object's listener; it gets one if it has none.</summary>
    public static AnimationEventListener Get(SceneObject item) => item.GetOrAdd<AnimationEventListener>();

    /// <summary>Called by name by the clips.</summary>
    public void AnimationEvent(string info) => OnStringDelegate?.Invoke(Owner, info);
}
