using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>Tells one listener, once, that the particle effect on its object has ended.</summary>
public sealed class ParticleSystemCallBack : Component
{
    public Action? OnParticleSystemStoppedAction;

    /// <summary>Called by name by the effect.</summary>
    public void OnParticleSystemStopped()
    {
        // The listener may wait for the next effect right away.
        var listener = OnParticleSystemStoppedAction;
        OnParticleSystemStoppedAction = null;
        listener?.Invoke();
    }
}
