using Brenvale.Engine;

namespace Brenvale.Game.Activities.Hub;

/// <summary>A <see cref="CalendarActivity"/> with its one instance.</summary>
public abstract class CalendarActivity<T> : CalendarActivity
    where T : CalendarActivity<T>, new()
{
    private static readonly AppLocal<T> instance = new(() => new());

    public static T Instance => instance.Value;
}
