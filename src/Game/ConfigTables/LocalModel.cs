using Brenvale.Engine;

namespace Brenvale.Game.ConfigTables;

/// <summary>One config table, read whole when it is made: its rows in file order and by key.</summary>
public abstract class LocalModel<T, Key>
    where T : LocalBean, new()
    where Key : notnull
{
    private readonly List<T> beanList;

    // Made on the first look-up: many tables are only ever walked from top to bottom.
    private Dictionary<Key, T>? beanMap;

    protected LocalModel() => beanList = ReadFromFile();

    protected abstract string Filename { get; }

    private string FullPath => "ExcelData/" + Filename;

    /// <summary>All rows in file order: the table's own list.</summary>
    public List<T> GetAllBeans() => beanList;

    /// <summary>The row of a key (of several with the same key the last one), or null.</summary>
    public T? GetBeanById(Key key) => (beanMap ??= ArrangeBeans()).GetValueOrDefault(key);

    protected abstract Key GetBeanKey(T bean);

    private List<T> ReadFromFile()
    {
        if (Resources.Bytes(FullPath) is not { } raws)
        {
            Log.Error($"{FullPath} is missing.");
            return [];
        }

        var rows = TableFile.Read<T>(raws, out var problem);
        if (problem is not null) Log.Error($"{FullPath}: {problem}");
        return rows;
    }

    private Dictionary<Key, T> ArrangeBeans()
    {
        var map = new Dictionary<Key, T>(beanList.Count);
        foreach (var bean in beanList) map[GetBeanKey(bean)] = bean;
        return map;
    }
}
