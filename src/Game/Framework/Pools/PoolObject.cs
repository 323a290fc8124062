using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>A scene object that is reused: a list item, a head, a card, a notice.</summary>
public abstract class PoolObject : Component
{
    /// <summary>The pool that it belongs to.</summary>
    public PoolName PoolName { get; set; }

    /// <summary>True while it is in its pool.</summary>
    public bool IsPooled { get; internal set; }

    /// <summary>Brings back the look of the template. Its users call this; the pool never does.</summary>
    public abstract void Reset();
}
