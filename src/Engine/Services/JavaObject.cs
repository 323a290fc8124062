/*
 * Calls public methods and reads public members of a wrapped object by name, through reflection.
 * Both Call overloads go through Invoke, which hands the call to the object itself if that is an
 * IAcceptsAnyCall, and otherwise finds a method by name and argument count, converts the arguments
 * and runs it. Lookups are cached for all instances together.
 */
using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;

namespace Brenvale.Engine;

/// <summary>A class or object behind the bridge; methods and fields are found by name.</summary>
public sealed class JavaObject(object standIn)
{
    private const BindingFlags Any = BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public;
    /// <summary>
    /// Keyed by type, method name and argument count; a null entry remembers that there is no such
    /// method.
    /// </summary>
    private static readonly ConcurrentDictionary<(Type, string, int), Callable?> Known = new();

    public object StandIn { get; } = standIn;

    public void Call(string method, params object?[] arguments) => Invoke(method, arguments);

    public T Call<T>(string method, params object?[] arguments)
    {
        var answer = Invoke(method, arguments);
        if (answer is T typed) return typed;
        if (typeof(T) == typeof(JavaObject) && answer is not null) return (T)(object)new JavaObject(answer);
        // Null becomes the default of T, such as 0 for int; an int 5 asked for as long is
        // converted to 5L.
        return answer is null ? default! : (T)Convert.ChangeType(answer, typeof(T), CultureInfo.InvariantCulture);
    }

    /// <summary>A field's object, such as "currentActivity".</summary>
    public JavaObject Field(string name)
    {
        // A property goes before a field of the same name; if neither gives a value, the next line
        // throws.
        var value = StandIn.GetType().GetProperty(name, Any)?.GetValue(StandIn) ?? StandIn.GetType().GetField(name, Any)?.GetValue(StandIn);
        return value is null ? throw new JavaException($"{StandIn.GetType().Name} has no field {name}.") : new JavaObject(value);
    }

    private object? Invoke(string name, object?[] arguments)
    {
        if (StandIn is IAcceptsAnyCall any) return any.Take(name, arguments);

        var method = Known.GetOrAdd((StandIn.GetType(), name, arguments.Length), static key => Find(key.Item1, key.Item2, key.Item3))
            ?? throw new JavaException($"{StandIn.GetType().Name} has no method {name} with {arguments.Length} arguments.");
        // Converted arguments go into a new array, so an array that the caller passed stays
        // unchanged.
        var fitted = new object?[arguments.Length];
        for (var i = 0; i < fitted.Length; i++) fitted[i] = Fit(arguments[i], method.Parameters[i]);
        return method.Invoker.Invoke(StandIn, fitted.AsSpan());
    }

    private static Callable? Find(Type type, string name, int count)
    {
        // Argument types play no part: among overloads with equally many parameters, the first one
        // listed by reflection is taken.
        var method = Array.Find(type.GetMethods(Any), method => method.Name == name && method.GetParameters().Length == count);
        if (method is null) return null;
        return new Callable(MethodInvoker.Create(method), Array.ConvertAll(method.GetParameters(), parameter => parameter.ParameterType));
    }

    private static object? Fit(object? argument, Type type) =>
        argument is null || type.IsInstanceOfType(argument) ? argument : Convert.ChangeType(argument, type, CultureInfo.InvariantCulture);

    private sealed record Callable(MethodInvoker Invoker, Type[] Parameters);
}
