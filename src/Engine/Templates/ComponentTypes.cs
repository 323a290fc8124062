using System.Reflection;

namespace Brenvale.Engine;

/// <summary>
/// Finds the types that content files name: components and <see cref="DataAttribute"/> records of the engine and of the game.
/// </summary>
public static class ComponentTypes
{
    private static readonly Lock Gate = new();
    private static readonly HashSet<Assembly> Read = [];
    private static Dictionary<string, Type[]> known = [];

    /// <summary>
    /// The type of that name below <paramref name="family"/>, or null. Where two share a name, the end of the namespace before
    /// it tells them apart: "Arena.RankRow".
    /// </summary>
    public static Type? Find(string name, Type family)
    {
        var found = Find(name).Where(type => family.IsAssignableFrom(type)).Take(2).ToArray();
        return found.Length == 1 ? found[0] : null;
    }

    /// <summary>All types of that name.</summary>
    public static IEnumerable<Type> Find(string name)
    {
        var shortName = name[(name.LastIndexOf('.') + 1)..];
        if (!known.ContainsKey(shortName)) ReadNewAssemblies();
        var found = known.GetValueOrDefault(shortName, []);
        return shortName.Length == name.Length ? found : found.Where(type => type.FullName!.EndsWith("." + name, StringComparison.Ordinal));
    }

    public static bool IsRepeatable(string name) => Find(name).Any(type => type.IsDefined(typeof(RepeatableAttribute), true));

    private static void ReadNewAssemblies()
    {
        lock (Gate)
        {
            var fresh = AppDomain.CurrentDomain.GetAssemblies()
                .Where(assembly => !assembly.IsDynamic && Read.Add(assembly) && UsesEngine(assembly)).ToArray();
            if (fresh.Length == 0) return;
            var types = known.Values.SelectMany(same => same).Concat(fresh.SelectMany(assembly => assembly.GetTypes()).Where(CanBeNamed));
            known = types.GroupBy(type => type.Name).ToDictionary(same => same.Key, same => same.ToArray());
        }
    }

    private static bool UsesEngine(Assembly assembly)
    {
        var engine = typeof(ComponentTypes).Assembly;
        return assembly == engine || assembly.GetReferencedAssemblies().Any(name => name.Name == engine.GetName().Name);
    }

    private static bool CanBeNamed(Type type) =>
        !type.IsAbstract && !type.IsGenericTypeDefinition && (typeof(Component).IsAssignableFrom(type) || type.IsDefined(typeof(DataAttribute), true));
}
