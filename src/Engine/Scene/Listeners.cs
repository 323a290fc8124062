namespace Brenvale.Engine;

/// <summary>Raises delegates and events so that a listener that throws is logged and the others still hear.</summary>
public static class Listeners
{
    public static void Raise(this Action? listeners)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners)) Guard(listener);
    }

    public static void Raise<T>(this Action<T>? listeners, T a)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners)) Guard(() => listener(a));
    }

    public static void Raise<T1, T2>(this Action<T1, T2>? listeners, T1 a, T2 b)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners)) Guard(() => listener(a, b));
    }

    public static void Raise<T1, T2, T3>(this Action<T1, T2, T3>? listeners, T1 a, T2 b, T3 c)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners)) Guard(() => listener(a, b, c));
    }

    /// <summary>Runs one listener and logs what it throws.</summary>
    public static void Guard(Action listener)
    {
        try
        {
            listener();
        }
        catch (Exception error) when (!App.Current.Log.ThrowsErrors)
        {
            Log.Error($"A listener failed: {error}");
        }
    }
}
