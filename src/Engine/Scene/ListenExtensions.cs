namespace Brenvale.Engine;

/// <summary>
/// Subscribes a component to a delegate or an event until it is destroyed. It is called while it is inactive too, and twice if it
/// subscribes twice.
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

    public static Subscription Listen(
        this Component listener, DelegateRef<Action> source, Action handler) =>
        listener.Listen(added => source() += added, added => source() -= added, handler);

    public static Subscription Listen<T>(
        this Component listener, DelegateRef<Action<T>> source, Action<T> handler) =>
        listener.Listen<T>(added => source() += added, added => source() -= added, handler);

    public static Subscription Listen<T1, T2>(
        this Component listener, DelegateRef<Action<T1, T2>> source, Action<T1, T2> handler) =>
        listener.Listen<T1, T2>(added => source() += added, added => source() -= added, handler);

    public static Subscription Listen<T1, T2, T3>(
        this Component listener, DelegateRef<Action<T1, T2, T3>> source, Action<T1, T2, T3> handler) =>
        listener.Listen<T1, T2, T3>(added => source() += added, added => source() -= added, handler);

    public static Subscription Listen(
        this Component listener, Action<Action> add, Action<Action> remove, Action handler) =>
        Start(listener, add, remove, subscription => () => subscription.Deliver(handler));

    public static Subscription Listen<T>(
        this Component listener, Action<Action<T>> add, Action<Action<T>> remove, Action<T> handler) =>
        Start(listener, add, remove, subscription => a => subscription.Deliver(() => handler(a)));

    public static Subscription Listen<T1, T2>(
        this Component listener, Action<Action<T1, T2>> add, Action<Action<T1, T2>> remove, Action<T1, T2> handler) =>
        Start(listener, add, remove, subscription => (a, b) => subscription.Deliver(() => handler(a, b)));

    public static Subscription Listen<T1, T2, T3>(
        this Component listener, Action<Action<T1, T2, T3>> add, Action<Action<T1, T2, T3>> remove, Action<T1, T2, T3> handler) =>
        Start(listener, add, remove, subscription => (a, b, c) => subscription.Deliver(() => handler(a, b, c)));

    // The handler may end in the middle of a raise, and must not hear the rest of it.
    private static Subscription Start<TListener>(
        Component listener, SignalBase<TListener> signal, Func<Subscription, TListener> guard) where TListener : Delegate =>
        Start<TListener>(listener, signal.Add, signal.Remove, guard);

    private static Subscription Start<T>(Component listener, Action<T> add, Action<T> remove, Func<Subscription, T> wrap) =>
        Subscription.Start(listener, subscription =>
        {
            var wrapped = wrap(subscription);
            add(wrapped);
            return () => remove(wrapped);
        });
}
