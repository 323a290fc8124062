using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>Subscribes a component to a notice or to an event of the bus until it is destroyed.</summary>
public static class NoticeExtensions
{
    public static Subscription ListenToNotice(this Component listener, string name, Action handler) =>
        listener.ListenToNotice(name, _ => handler());

    public static Subscription ListenToNotice(this Component listener, string name, Action<Notification> handler) =>
        listener.Listen(NotificationMgr.Instance.ListenersOf(name), handler);

    /// <summary>The handler is given what the event carries.</summary>
    public static Subscription ListenToEvent(this Component listener, LocalMessageName name, Action<object?> handler) =>
        Subscription.Start(listener, subscription =>
        {
            // A panel that is shown without the game has no event bus.
            if (!GameApp.HasStarted) return () => { };

            var bus = GameApp.Event;
            HandleEvent handle = (_, eventObject) => subscription.Deliver(() => handler(eventObject));
            bus.RegisterEvent((int)name, handle);
            return () => bus.UnRegisterEvent((int)name, handle);
        });
}
