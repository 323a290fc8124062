/*
 * Keeps copies of one template for reuse, so that screens need not copy it anew each time. An
 * object comes from the idle stack through Take, or from Make when the stack is empty, and Show
 * then puts it in place. It comes back through ReturnObjectToPool, and Park hides it below
 * PoolManager.ParkingRoot and stacks it again. IsPooled follows this round trip and tells an idle
 * object from one in use.
 */
using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>The idle scene objects of one kind. It makes new ones whenever it is empty.</summary>
public sealed class Pool
{
    private readonly Stack<PoolObject> availableObjStack = new();
    private readonly PoolInfo info;
    private PoolObject? shared;

    public Pool(PoolInfo info)
    {
        this.info = info;
        info.CurrentSize = info.InitSize;
        for (var i = 0; i < info.InitSize; i++)
        {
            // A template that can't be copied or pooled is reported by Make and skipped here.
            if (Make().OrNone() is { } made) Park(made);
        }
    }

    public PoolTag Tag => info.Tag;

    public PoolName Name => info.PoolName;

    /// <summary>An object for the caller alone, active and in its place; null when it was destroyed while idle.</summary>
    public PoolObject? NextAvailableObject(Vector3 position, Quaternion rotation)
    {
        var next = Take();
        if (next == null) return null;

        // Without this, ReturnObjectToPool would refuse the object later as already returned.
        next.IsPooled = false;
        Show(next, position, rotation);
        return next;
    }

    /// <summary>The pool's first object: always the same one, for screens that share or copy it.</summary>
    public PoolObject? CurrentAvailableObject(Vector3 position, Quaternion rotation)
    {
        if (shared == null) return null;

        Show(shared, position, rotation);
        // The last user may have scaled the shared object.
        shared.Owner.LocalScale = Vector3.One;
        return shared;
    }

    public void ReturnObjectToPool(PoolObject po)
    {
        if (po.PoolName != Name)
        {
            Log.Error($"Trying to add object to incorrect pool {po.PoolName} {Name}");
            return;
        }

        if (po.IsPooled)
        {
            Log.Warning(po.Name + " is already in pool. Why are you trying to return it again? Check usage.");
            return;
        }

        Park(po);
    }

    /// <summary>Destroys the idle objects; objects in use stay.</summary>
    public void Clear()
    {
        foreach (var idle in availableObjStack) idle.OrNone()?.Owner.Destroy();
        availableObjStack.Clear();
        // The next object parked becomes the shared one; until then CurrentAvailableObject gives
        // null.
        shared = null;
        info.CurrentSize = 0;
    }

    private static void Show(PoolObject item, Vector3 position, Quaternion rotation)
    {
        item.Owner.SetActive(true);
        item.Owner.Position = position;
        item.Owner.Rotation = rotation;
    }

    private PoolObject? Take()
    {
        if (availableObjStack.TryPop(out var idle)) return idle;
        // With InitSize 2, three objects taken and none returned bring this to 3.
        info.CurrentSize++;
        return Make();
    }

    private PoolObject? Make()
    {
        var made = info.Prefab.OrNone()?.Copy();
        if (made?.Get<PoolObject>() is { } item)
        {
            // A return is matched to its pool by this name.
            item.PoolName = Name;
            return item;
        }

        Log.Error($"The template of the pool {Name} has no component that can be pooled.");
        // A copy that can't be pooled must not stay in the scene.
        made?.Destroy();
        return null;
    }

    private void Park(PoolObject item)
    {
        if (PoolManager.ParkingRoot.OrNone() is not { } root) return;

        item.Owner.SetParent(root);
        item.Owner.SetActive(false);
        availableObjStack.Push(item);
        // The shared object is remembered but also stays on the stack.
        if (shared == null) shared = item;
        item.IsPooled = true;
    }
}
