using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>Reuses plain objects of one type, and creates more when it is empty.</summary>
public sealed class ObjectPool<T>
    where T : class, IPoolObj, new()
{
    private static readonly AppLocal<ObjectPool<T>> instance = new(() => new());
    private readonly Stack<T> stack = new();

    public static ObjectPool<T> Instance => instance.Value;

    /// <summary>How many objects the pool has made.</summary>
    public int AllCount { get; private set; }

    public int InactiveCount => stack.Count;

    public int ActiveCount => AllCount - InactiveCount;

    public T Get()
    {
        if (!stack.TryPop(out var taken))
        {
            taken = new T();
            AllCount++;
        }

        taken.Init();
        return taken;
    }

    /// <summary>Takes an object back; one that is idle already is refused, or two users would get it at once.</summary>
    public void Release(T? t)
    {
        if (t is null) return;
        if (stack.Contains(t))
        {
            Log.Error("Try to release Obj that had been released!");
            return;
        }

        t.Release();
        stack.Push(t);
    }

    public void Clear() => stack.Clear();
}
