using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>What a pool of scene objects holds, and when it is emptied.</summary>
[Data]
public sealed class PoolInfo
{
    public PoolName poolName;
    public SceneObject? prefab;

    /// <summary>How many objects are made at once.</summary>
    public int initSize;

    /// <summary>How many objects the pool has made so far.</summary>
    [NotStored]
    public int currentSize;

    public PoolTag tag;
}
