namespace Brenvale.Engine;

/// <summary>Calls the listeners of signals, and callbacks. One that throws is logged, and the others are still called.</summary>
public static class Listeners
{
    public static void Raise(this Action? listeners) => RaiseEach(listeners, 0, static (listener, _) => listener());

    public static void Raise<T>(this Action<T>? listeners, T a) => RaiseEach(listeners, a, static (listener, value) => listener(value));

    public static void Raise<T1, T2>(this Action<T1, T2>? listeners, T1 a, T2 b) =>
        RaiseEach(listeners, (a, b), static (listener, values) => listener(values.a, values.b));

    public static void Raise<T1, T2, T3>(this Action<T1, T2, T3>? listeners, T1 a, T2 b, T3 c) =>
        RaiseEach(listeners, (a, b, c), static (listener, values) => listener(values.a, values.b, values.c));

    /// <summary>Runs one listener and logs what it throws.</summary>
    public static void Guard(Action listener) => listener.Raise();

    // The arguments travel as a value: a closure would allocate at every call, also in those of every frame.
    private static void RaiseEach<TListener, TValues>(TListener? listeners, TValues values, Action<TListener, TValues> call)
        where TListener : Delegate
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                call(listener, values);
            }
            catch (Exception error) when (!App.Current.Log.ThrowsErrors)
            {
                Log.Error($"A listener failed: {error}");
            }
        }
    }
}
