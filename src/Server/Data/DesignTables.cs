using System.Collections.Concurrent;
using Brenvale.Game.ConfigTables;

namespace Brenvale.Server;

/// <summary>The tables that the game shows, so that the server asks the same prices and pays the same rewards.</summary>
internal sealed class DesignTables(string? folder, Action<string> log)
{
    private readonly ConcurrentDictionary<Type, object> tables = [];

    /// <summary>The rows of a table, read when first needed; a missing table has none.</summary>
    public List<T> Rows<T>() where T : LocalBean, new() => (List<T>)tables.GetOrAdd(typeof(T), _ => Read<T>());

    private List<T> Read<T>() where T : LocalBean, new()
    {
        var path = Path.Combine(folder ?? "", typeof(T).Name + ".bytes");
        if (folder is null || !File.Exists(path)) return [];

        var rows = TableFile.Read<T>(File.ReadAllBytes(path), out var problem);
        if (problem is not null) log($"{path}: {problem}");
        return rows;
    }
}
