using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>
/// Dispatches notices by name: posting one calls the method of the same name on each of its observers.
/// </summary>
public sealed class NotificationMgr : InnerSingleton<NotificationMgr>
{
    private readonly Dictionary<string, List<Component>> notifications = [];
    private readonly Dictionary<string, Signal<Notification>> listeners = [];

    public void AddObserver(Component observer, string name)
    {
        if (string.IsNullOrEmpty(name))
        {
            Log.Warning("Null name specified for notification in AddObserver.");
            return;
        }

        if (!observer.Owner.GetAll<Component>().Any(component => MethodTable.Has(component.GetType(), name)))
        {
            Log.Error($"{observer} observes the notice {name}, but has no method of that name.");
            return;
        }

        if (!notifications.TryGetValue(name, out var observers)) notifications[name] = observers = [];
        if (!observers.Contains(observer)) observers.Add(observer);
    }

    public void RemoveObserver(Component observer, string name)
    {
        if (!notifications.TryGetValue(name, out var observers)) return;
        observers.Remove(observer);
        if (observers.Count == 0) notifications.Remove(name);
    }

    public void PostNotification(Component? aSender, string aName, object? aData = null) =>
        PostNotification(new Notification(aSender, aName, aData));

    /// <summary>
    /// Calls the observers inside this call, as they were when it began. The method may take the notice or nothing, on any
    /// component of the observer's object.
    /// </summary>
    public void PostNotification(Notification notification)
    {
        if (string.IsNullOrEmpty(notification.name))
        {
            Log.Warning("Null name sent to PostNotification.");
            return;
        }

        ListenersOf(notification.name).Raise(notification);
        if (!notifications.TryGetValue(notification.name, out var observers)) return;

        foreach (var observer in observers.ToArray()) Listeners.Guard(() => observer.OrNone()?.Owner.Call(notification.name, notification));
        observers.RemoveAll(observer => observer == null);
    }

    internal Signal<Notification> ListenersOf(string name)
    {
        if (!listeners.TryGetValue(name, out var known)) listeners[name] = known = new();
        return known;
    }
}
