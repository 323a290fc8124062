/*
 * Turns a type name from markup into types without loading the types of whole assemblies. Find
 * first asks a cache, then an index from short names to full names, and only when the index lacks
 * the short name does it read the metadata of assemblies that it has not seen yet. Only the types
 * behind matching names are then loaded and checked by CanBeNamed. The overload with a family
 * narrows the result to one type and gives null when several fit.
 */
using System.Collections.Concurrent;
using System.Reflection;
using System.Reflection.Metadata;

namespace Brenvale.Engine;

/// <summary>
/// Finds the types that content files name: components and <see cref="DataAttribute"/> records of the engine and of the game.
/// </summary>
public static class ComponentTypes
{
    private static readonly Lock Gate = new();
    private static readonly HashSet<Assembly> Read = [];
    private static readonly ConcurrentDictionary<string, Type[]> Known = new();
    private static readonly ConcurrentDictionary<Type, bool> Repeatable = new();
    /// <summary>
    /// Replaced as a whole under Gate and never changed in place, so Find reads it without taking
    /// the lock.
    /// </summary>
    private static ILookup<string, (Assembly Assembly, string FullName)> names = Array.Empty<(Assembly, string)>().ToLookup(_ => "");

    /// <summary>
    /// The type of that name below <paramref name="family"/>, or null. Where two share a name, the end of the namespace before
    /// it tells them apart: "Arena.RankRow".
    /// </summary>
    public static Type? Find(string name, Type family)
    {
        Type? found = null;
        foreach (var type in Find(name))
        {
            if (!family.IsAssignableFrom(type)) continue;
            // A second match gives null just like no match: with RankRow in two namespaces, only a
            // longer name such as "Arena.RankRow" finds one.
            if (found is not null) return null;
            found = type;
        }

        return found;
    }

    /// <summary>All types of that name.</summary>
    public static Type[] Find(string name)
    {
        if (Known.TryGetValue(name, out var known)) return known;
        var shortName = name[(name.LastIndexOf('.') + 1)..];
        if (!names.Contains(shortName)) ReadNewAssemblies();
        // The dot in front keeps "Arena.RankRow" from also matching a type in a namespace that
        // ends in "BigArena".
        var found = names[shortName].Select(type => type.Assembly.GetType(type.FullName)).OfType<Type>().Where(CanBeNamed)
            .Where(type => shortName.Length == name.Length || type.FullName!.EndsWith("." + name, StringComparison.Ordinal)).ToArray();
        // A miss is not cached, because an assembly loaded later may bring the type.
        return found.Length == 0 ? found : Known[name] = found;
    }

    public static bool IsRepeatable(string name) => Array.Exists(Find(name), IsRepeatable);

    private static bool IsRepeatable(Type type) =>
        Repeatable.GetOrAdd(type, static type => type.IsDefined(typeof(RepeatableAttribute), true));

    private static void ReadNewAssemblies()
    {
        lock (Gate)
        {
            // Read.Add marks an assembly as seen while filtering, even one that does not use the
            // engine. ToArray makes the filter run just once; a second run would find nothing new.
            var fresh = AppDomain.CurrentDomain.GetAssemblies()
                .Where(assembly => !assembly.IsDynamic && Read.Add(assembly) && UsesEngine(assembly)).ToArray();
            if (fresh.Length == 0) return;
            names = names.SelectMany(same => same).Concat(fresh.SelectMany(ReadNames)).ToLookup(type => ShortNameOf(type.FullName));
        }
    }

    private static bool UsesEngine(Assembly assembly)
    {
        var engine = typeof(ComponentTypes).Assembly;
        return assembly == engine || assembly.GetReferencedAssemblies().Any(name => name.Name == engine.GetName().Name);
    }

    // Names are read from the file itself: loading thousands of types to find a few would hold up the start.
    private static unsafe List<(Assembly Assembly, string FullName)> ReadNames(Assembly assembly)
    {
        if (!assembly.TryGetRawMetadata(out var blob, out var length)) return [];
        var reader = new MetadataReader(blob, length);
        var written = reader.TypeDefinitions.Select(reader.GetTypeDefinition).Where(type => !IsGenerated(reader, type));
        return [.. written.Select(type => (assembly, FullNameOf(reader, type)))];
    }

    private static bool IsGenerated(MetadataReader reader, TypeDefinition type) => reader.StringComparer.StartsWith(type.Name, "<");

    private static string FullNameOf(MetadataReader reader, TypeDefinition type)
    {
        var name = reader.GetString(type.Name);
        // Gives "Space.Outer+Inner" for a nested type, the form that Assembly.GetType expects. The
        // index holds it under "Inner".
        if (type.IsNested) return $"{FullNameOf(reader, reader.GetTypeDefinition(type.GetDeclaringType()))}+{name}";
        return type.Namespace.IsNil ? name : $"{reader.GetString(type.Namespace)}.{name}";
    }

    private static string ShortNameOf(string fullName) => fullName[(fullName.LastIndexOfAny(['.', '+']) + 1)..];

    private static bool CanBeNamed(Type type) =>
        !type.IsAbstract && !type.IsGenericTypeDefinition
        && (typeof(Component).IsAssignableFrom(type) || type.IsDefined(typeof(DataAttribute), true));
}
