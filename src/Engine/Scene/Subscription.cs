namespace Brenvale.Engine;

/// <summary>A component's subscription to something. It ends when the component is destroyed, or earlier by <see cref="End"/>.</summary>
public sealed class Subscription
{
    private readonly Component listener;
    private Action? unsubscribe;

    private Subscription(Component listener) => this.listener = listener;

    /// <summary>False after the end, which may come in the middle of a raise.</summary>
    internal bool IsActive => unsubscribe is not null;

    /// <summary>Subscribes, unless the component is destroyed already. <paramref name="subscribe"/> returns how to undo that.</summary>
    public static Subscription Start(Component listener, Func<Subscription, Action> subscribe)
    {
        var subscription = new Subscription(listener);
        if (listener.IsDestroyed) return subscription;

        subscription.unsubscribe = subscribe(subscription);
        (listener.Subscriptions ??= []).Add(subscription);
        return subscription;
    }

    public void End()
    {
        var undo = unsubscribe;
        unsubscribe = null;
        listener.Subscriptions?.Remove(this);
        undo.Raise();
    }

    internal static void EndAll(Component listener)
    {
        while (listener.Subscriptions is [.., var last]) last.End();
    }
}
