using System.Collections.Concurrent;
using System.Reflection;

namespace Brenvale.Engine;

/// <summary>Finds methods by name once and calls them fast: control bindings, notices, clip events and kit messages use it.</summary>
public static class MethodTable
{
    private const BindingFlags Any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
    private static readonly ConcurrentDictionary<(Type Type, string Name), Entry[]> Known = new();

    /// <summary>True when the type has a method of that name that takes nothing or one argument.</summary>
    public static bool Has(Type type, string name) => Find(type, name).Length > 0;

    /// <summary>What the methods of that name take: one type each, null for one that takes nothing.</summary>
    public static IEnumerable<Type?> ArgumentsOf(Type type, string name) => Find(type, name).Select(entry => entry.Takes);

    /// <summary>
    /// Calls the method with the argument if it takes one that fits, else without; false when there is none of that name.
    /// </summary>
    public static bool Call(object target, string name, object? argument = null)
    {
        var found = Choose(Find(target.GetType(), name), argument);
        if (found is null) return false;

        if (found.Takes is null) found.Invoker.Invoke(target);
        else found.Invoker.Invoke(target, Fit(argument, found.Takes));
        return true;
    }

    private static Entry[] Find(Type type, string name) => Known.GetOrAdd((type, name), static key => Read(key.Type, key.Name));

    private static Entry[] Read(Type? type, string name)
    {
        var found = new List<Entry>();
        for (; type is not null && type != typeof(object); type = type.BaseType)
        {
            foreach (var method in type.GetMember(name, MemberTypes.Method, Any).Cast<MethodInfo>())
            {
                if (method.IsGenericMethod) continue;
                var parameters = method.GetParameters();
                if (parameters.Length > 1) continue;
                found.Add(new Entry(MethodInvoker.Create(method), parameters.FirstOrDefault()?.ParameterType));
            }
        }

        return [.. found];
    }

    private static Entry? Choose(Entry[] entries, object? argument)
    {
        if (entries.Length == 1) return Accepts(entries[0], argument) || entries[0].Takes is null ? entries[0] : null;
        if (argument is not null)
        {
            foreach (var entry in entries)
            {
                if (Accepts(entry, argument)) return entry;
            }
        }

        foreach (var entry in entries)
        {
            if (entry.Takes is null) return entry;
        }

        return entries.Length > 0 && Accepts(entries[0], argument) ? entries[0] : null;
    }

    private static bool Accepts(Entry entry, object? argument)
    {
        if (entry.Takes is not { } type) return false;
        if (argument is null) return !type.IsValueType || Nullable.GetUnderlyingType(type) is not null;
        return type.IsInstanceOfType(argument) || (argument is IConvertible && typeof(IConvertible).IsAssignableFrom(type) && !type.IsEnum)
            || (type.IsEnum && argument is int or long);
    }

    private static object? Fit(object? argument, Type type)
    {
        if (argument is null || type.IsInstanceOfType(argument)) return argument;
        if (type.IsEnum) return Enum.ToObject(type, argument);
        return Convert.ChangeType(argument, type, System.Globalization.CultureInfo.InvariantCulture);
    }

    private sealed record Entry(MethodInvoker Invoker, Type? Takes);
}
