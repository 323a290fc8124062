namespace Brenvale.Game.Framework;

/// <summary>Finds all implementations of an interface by reflection, so that no shared list has to name them.</summary>
public static class Implementations
{
    /// <summary>A new instance of each class of the game that implements <typeparamref name="T"/>, by name and made on demand.</summary>
    public static IEnumerable<T> Create<T>() => typeof(Implementations).Assembly.GetTypes()
        .Where(type => !type.IsAbstract && type.IsAssignableTo(typeof(T)))
        .OrderBy(type => type.Name, StringComparer.Ordinal)
        .Select(type => (T)Activator.CreateInstance(type)!);
}
