/*
 * Uses reflection to decide which members of a type can be stored, and caches the answer per type.
 * Of returns the table by exact name, which Read builds. Find first asks a second table that
 * ignores capitals, which ReadWritten derives from the first, and falls back on the exact name
 * where that gives nothing.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Brenvale.Engine;

/// <summary>
/// The members that templates can set: public fields and properties, and private fields marked <see cref="StoredAttribute"/>.
/// </summary>
public static class MemberTable
{
    private const BindingFlags Declared =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<Type, IReadOnlyDictionary<string, Member>> Known = new();
    private static readonly ConcurrentDictionary<Type, Dictionary<string, Member?>> Written = new();

    public static IReadOnlyDictionary<string, Member> Of(Type type) => Known.GetOrAdd(type, Read);

    /// <summary>The member that a content file means: its exact name, or the only one that differs in capitals alone.</summary>
    public static Member? Find(Type type, string name)
    {
        var member = Written.GetOrAdd(type, ReadWritten).GetValueOrDefault(name);
        // Null means unknown or ambiguous. If a type has both Size and size, either exact spelling
        // is found here, but SIZE is not.
        return member ?? Of(type).GetValueOrDefault(name);
    }

    private static Dictionary<string, Member?> ReadWritten(Type type)
    {
        var members = new Dictionary<string, Member?>(StringComparer.OrdinalIgnoreCase);
        foreach (var member in Of(type).Values)
        {
            // The null stays as a mark, so a third spelling cannot claim the name.
            if (!members.TryAdd(member.Name, member)) members[member.Name] = null;
        }

        return members;
    }

    private static Dictionary<string, Member> Read(Type type)
    {
        var members = new Dictionary<string, Member>();
        // Goes from the type up to its bases, so TryAdd keeps the most derived of members that
        // share a name. The count doubles as the order: derived types come before bases, and
        // fields before properties within each type.
        for (var at = type; at is not null && at != typeof(EngineObject) && at != typeof(object); at = at.BaseType)
        {
            foreach (var field in at.GetFields(Declared))
            {
                if (IsStored(field)) members.TryAdd(field.Name, new Member(field, members.Count));
            }

            foreach (var property in at.GetProperties(Declared))
            {
                if (IsStored(property)) members.TryAdd(property.Name, new Member(property, members.Count));
            }
        }

        return members;
    }

    private static bool IsStored(FieldInfo field)
    {
        // A readonly field passes only if it holds a signal, as its value is not replaced after
        // construction.
        if (field.IsInitOnly && !typeof(SignalBase).IsAssignableFrom(field.FieldType)) return false;
        if (!field.IsPublic && !field.IsDefined(typeof(StoredAttribute))) return false;
        return !field.IsDefined(typeof(NotStoredAttribute)) && !IsCode(field.FieldType);
    }

    private static bool IsStored(PropertyInfo property)
    {
        if (property.GetIndexParameters().Length > 0 || property.IsDefined(typeof(NotStoredAttribute))) return false;
        // Of the properties that Component itself declares, only Enabled passes.
        if (property.DeclaringType == typeof(Component) && property.Name != nameof(Component.Enabled)) return false;
        if (property.GetMethod is not { IsPublic: true } || IsCode(property.PropertyType)) return false;
        return property.SetMethod is { IsPublic: true } || typeof(SignalBase).IsAssignableFrom(property.PropertyType);
    }

    private static bool IsCode(Type type) => typeof(Delegate).IsAssignableFrom(type) || type.IsByRef;
}
