using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>What a pool of scene objects holds, and when it is emptied.</summary>
[Data]
public sealed class PoolInfo
{
    public PoolName PoolName;
    public SceneObject? Prefab;

    /// <summary>How many objects are made at once.</summary>
    public int InitSize;

    /// <summary>How many objects the pool has made so far.</summary>
    [NotStored]
    public int CurrentSize;

    public PoolTag Tag;
}
