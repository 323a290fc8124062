using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>The pools of scene objects, by name.</summary>
public sealed class PoolManager : Component
{
    private static readonly AppLocal<SceneObject?> parkingRoot = new();
    private readonly Dictionary<PoolName, Pool> poolMap = [];

    public List<PoolInfo> PoolInfo = [];

    /// <summary>The kept object below which unused objects wait; nothing is pooled without one.</summary>
    public static ref SceneObject? ParkingRoot => ref parkingRoot.Value;

    /// <summary>
    /// An object of a pool, or null when there is no such pool. With <paramref name="isFromList"/> every caller gets the same
    /// one, which stays in the pool.
    /// </summary>
    public PoolObject? GetObjectFromPool(PoolName poolName, Vector3 position, Quaternion rotation, bool isFromList = false)
    {
        if (!poolMap.TryGetValue(poolName, out var pool))
        {
            Log.Error("Invalid pool name specified: " + poolName);
            return null;
        }

        return Checked(pool, isFromList ? pool.CurrentAvailableObject(position, rotation) : pool.NextAvailableObject(position, rotation));
    }

    /// <summary>An object of the pool that <paramref name="info"/> names; the pool is made if there is none yet.</summary>
    public PoolObject? GetOrCreateObjectFromPool(PoolInfo info)
    {
        if (!poolMap.TryGetValue(info.PoolName, out var pool))
        {
            pool = new Pool(info);
            PoolInfo.Add(info);
            poolMap[info.PoolName] = pool;
        }

        return Checked(pool, pool.NextAvailableObject(Vector3.Zero, Quaternion.Identity));
    }

    public void ReturnObjectToPool(PoolObject? po)
    {
        if (po == null) Log.Warning("Specified object is not a pooled instance: ");
        else if (poolMap.TryGetValue(po.PoolName, out var pool)) pool.ReturnObjectToPool(po);
        else Log.Warning("No pool available with name: " + po.PoolName);
    }

    public void ReleasePoolByTag(PoolTag tag) => Release(pool => pool.Tag == tag);

    protected override void OnCreated()
    {
        ReportDuplicates();
        foreach (var info in PoolInfo) poolMap[info.PoolName] = new Pool(info);
        Owner.IsKept = true;
    }

    private static PoolObject? Checked(Pool pool, PoolObject? found)
    {
        if (found == null) Log.Warning("No object available in pool. Consider setting fixedSize to false.: " + pool.Name);
        return found.OrNone();
    }

    private void Release(Func<Pool, bool> isMeant)
    {
        foreach (var pool in poolMap.Values.Where(isMeant)) pool.Clear();
    }

    private void ReportDuplicates()
    {
        for (var i = 0; i < PoolInfo.Count; i++)
        {
            for (var j = i + 1; j < PoolInfo.Count; j++)
            {
                if (PoolInfo[i].PoolName == PoolInfo[j].PoolName)
                    Log.Error($"Pool {i} & {j} have the same name. Assign different names.");
            }
        }
    }
}
