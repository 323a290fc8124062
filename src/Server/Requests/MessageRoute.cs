/*
 * Binds one path to one handler of any accepted signature. The constructor checks the signature
 * and remembers what the handler needs; Answer then turns the posted body into the handler's
 * record, if it takes one, and calls it by reflection.
 */
using System.Collections.Concurrent;
using System.Reflection;
using System.Text.Json;

namespace Brenvale.Server;

/// <summary>A path and the method that answers what is posted there.</summary>
internal sealed class MessageRoute
{
    // Shared by all servers of the process, because the runtime writes code for each invoker.
    private static readonly ConcurrentDictionary<MethodInfo, MethodInvoker> Invokers = new();

    private readonly MethodInvoker method;
    private readonly object? target;
    private readonly Type? record;

    public MessageRoute(string path, Delegate handler)
    {
        var parameters = handler.Method.GetParameters();
        // Refuses a wrong signature when the route is made; otherwise the casts and calls in
        // Answer would fail only on a request.
        if (parameters.Length is not (1 or 2)
            || !parameters[0].ParameterType.IsAssignableTo(typeof(Visitor))
            || !handler.Method.ReturnType.IsAssignableTo(typeof(IReply)))
        {
            throw new ArgumentException($"{handler.Method.Name} can't answer {path}: see the remarks on {nameof(MessageRoutes)}.");
        }

        Path = path;
        WantsLogin = parameters[0].ParameterType == typeof(Player);
        // The invoker is shared by method, so the delegate's target is kept separately for each
        // route.
        method = Invokers.GetOrAdd(handler.Method, MethodInvoker.Create);
        target = handler.Target;
        record = parameters.Length == 2 ? parameters[1].ParameterType : null;
    }

    public string Path { get; }

    public bool WantsLogin { get; }

    public IReply Answer(Visitor visitor, byte[] body)
    {
        if (record is null) return (IReply)method.Invoke(target, visitor)!;

        // An empty body counts as a record without any fields given, while the JSON word null
        // gives no record and throws.
        var request = JsonSerializer.Deserialize(body.Length == 0 ? "{}"u8 : body, record, RequestJson.Options);
        return (IReply)method.Invoke(target, visitor, request ?? throw new JsonException("null instead of a record"))!;
    }
}
