using Brenvale.Engine;

namespace Brenvale.Game.ConfigTables;

/// <summary>One config table, read whole when it is made: its rows in file order and by key.</summary>
public abstract class LocalModel<T, Key>
    where T : LocalBean, new()
    where Key : notnull
{
    private List<T> _BeanList = [];
    private readonly Dictionary<Key, T> _BeanMap = [];

    protected LocalModel()
    {
        ReadFromFile();
        ArrangeBeans();
    }

    protected abstract string Filename { get; }

    private string FullPath => "ExcelData/" + Filename;

    /// <summary>All rows in file order: the table's own list.</summary>
    public List<T> GetAllBeans() => _BeanList;

    /// <summary>The row of a key (of several with the same key the last one), or null.</summary>
    public T? GetBeanById(Key key) => _BeanMap.GetValueOrDefault(key);

    protected abstract Key GetBeanKey(T bean);

    /// <summary>Keeps the rows in front of a damaged place and reports the first thing that is wrong.</summary>
    private void ReadFromFile()
    {
        if (Resources.Bytes(FullPath) is not { } raws)
        {
            Log.Error($"{FullPath} is missing.");
            return;
        }

        _BeanList = TableFile.Read<T>(raws, out var problem);
        if (problem is not null) Log.Error($"{FullPath}: {problem}");
    }

    private void ArrangeBeans()
    {
        _BeanMap.EnsureCapacity(_BeanList.Count);
        foreach (var bean in _BeanList) _BeanMap[GetBeanKey(bean)] = bean;
    }
}
