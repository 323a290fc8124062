namespace Brenvale.Engine;

/// <summary>
/// Subscribes a component to a signal until it is destroyed. It is called while it is inactive too, and twice if it subscribes twice.
/// </summary>
public static class ListenExtensions
{
    public static Subscription Listen(this Component listener, Signal signal, Action handler) =>
        Start(listener, signal, subscription => () =>
        {
            if (subscription.IsActive) handler();
        });

    public static Subscription Listen<T>(this Component listener, Signal<T> signal, Action<T> handler) =>
        Start(listener, signal, subscription => value =>
        {
            if (subscription.IsActive) handler(value);
        });

    public static Subscription Listen<T1, T2>(this Component listener, Signal<T1, T2> signal, Action<T1, T2> handler) =>
        Start(listener, signal, subscription => (a, b) =>
        {
            if (subscription.IsActive) handler(a, b);
        });

    public static Subscription Listen<T1, T2, T3>(this Component listener, Signal<T1, T2, T3> signal, Action<T1, T2, T3> handler) =>
        Start(listener, signal, subscription => (a, b, c) =>
        {
            if (subscription.IsActive) handler(a, b, c);
        });

    // A subscription may end in the middle of a raise, and must not hear the rest of it.
    private static Subscription Start<TListener>(
        Component listener, SignalBase<TListener> signal, Func<Subscription, TListener> guard) where TListener : Delegate =>
        Subscription.Start(listener, subscription =>
        {
            var guarded = guard(subscription);
            signal.Add(guarded);
            return () => signal.Remove(guarded);
        });
}
