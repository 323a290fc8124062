using Brenvale.Engine;

namespace Brenvale.Game.Kits;

/// <summary>The options of a kit, each set by the call that has the same name.</summary>
internal sealed class KitOptions<T>(Dictionary<string, T> values) : IAcceptsAnyCall
{
    public T this[string name] => values[name];

    public object? Take(string method, object?[] arguments) => values[method] = (T)arguments[0]!;
}
