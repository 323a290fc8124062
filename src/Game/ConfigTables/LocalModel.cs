using Brenvale.Engine;

namespace Brenvale.Game.ConfigTables;

/// <summary>One config table, read whole when it is made: its rows in file order and by key.</summary>
public abstract class LocalModel<T, Key>
    where T : LocalBean, new()
    where Key : notnull
{
    private readonly List<T> _BeanList = [];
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

        var reader = new TableReader(raws);
        string? problem = null;
        try
        {
            ReadBeans(ref reader, raws.Length);
        }
        catch (ArgumentOutOfRangeException)
        {
            problem = $"the file ends inside row {_BeanList.Count + 1}";
        }

        problem = reader.Problem ?? problem;
        if (problem is not null) Log.Error($"{FullPath}: {problem}");
    }

    private void ReadBeans(ref TableReader reader, int size)
    {
        var count = reader.ReadInt();

        // A row takes two bytes at the least, whatever a damaged count says.
        _BeanList.Capacity = Math.Clamp(count, 0, size / sizeof(short));
        for (var i = 0; i < count; i++)
        {
            var bean = new T();
            bean.ReadFrom(ref reader);
            _BeanList.Add(bean);
        }
    }

    private void ArrangeBeans()
    {
        _BeanMap.EnsureCapacity(_BeanList.Count);
        foreach (var bean in _BeanList) _BeanMap[GetBeanKey(bean)] = bean;
    }
}
