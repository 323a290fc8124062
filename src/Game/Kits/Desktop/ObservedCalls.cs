using Brenvale.Engine;

namespace Brenvale.Game.Kits;

/// <summary>Stands in for an analytics kit: its calls go into the player's own event log.</summary>
internal sealed class ObservedCalls(string kind) : IAcceptsAnyCall
{
    public object? Take(string method, object?[] arguments)
    {
        App.Current.Get<EventLog>().Write(kind, $"{method} {string.Join(' ', arguments.Where(argument => argument is not JavaObject))}");
        return null;
    }
}
