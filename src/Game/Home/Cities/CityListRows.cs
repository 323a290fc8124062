using Brenvale.Engine;
using Brenvale.Game.Player;

namespace Brenvale.Game.Home;

/// <summary>The rows of the city list: a header for each city, the card rows of the expanded ones, and the end of the route.</summary>
internal sealed class CityListRows(Action<City> onCityClick, Action<PuzzleName, City> onEnterLevel) : IListRows
{
    private readonly SceneObject header = Resources.Load<SceneObject>("prefab/UI/MainPanel/cityItem")!;
    private readonly SceneObject cards = Resources.Load<SceneObject>("prefab/UI/Common/puzzleShowItem")!;
    private readonly SceneObject end = Resources.Load<SceneObject>("prefab/UI/MainPanel/comingSoonItem")!;
    private readonly List<Row> rows = [];

    public HashSet<City> Expanded { get; set; } = [];

    /// <summary>The city whose cards play their entry animation when they are bound.</summary>
    public City Appearing { get; set; }

    public int Count => rows.Count;

    public void Rebuild()
    {
        rows.Clear();
        var number = 0;
        foreach (var (city, data) in PlayerDataManager.Instance.cityDataDic)
        {
            rows.Add(new Row(city, ++number));
            if (!Expanded.Contains(city)) continue;
            var levels = data.levelIdList;
            for (var i = 0; i < levels.Count; i += 2)
                rows.Add(new Row(city, i, (PuzzleName)levels[i], i + 1 < levels.Count ? (PuzzleName)levels[i + 1] : PuzzleName.None));
        }

        rows.Add(default);
    }

    /// <summary>The row of a city's header, or -1.</summary>
    public int IndexOf(City city) => city == City.None ? -1 : rows.FindIndex(row => row.City == city);

    /// <summary>The row of a level's card; -1 while its city is folded in.</summary>
    public int IndexOf(PuzzleName level) =>
        level == PuzzleName.None ? -1 : rows.FindIndex(row => row.First == level || row.Second == level);

    /// <summary>The first row of a finished level's city that has an unfinished one; -1 if there is none.</summary>
    public int IndexOfNext(PuzzleName finished)
    {
        var row = IndexOf(finished);
        if (row < 0 || IsUnfinished(finished)) return -1;
        return rows.FindIndex(other => other.City == rows[row].City && (IsUnfinished(other.First) || IsUnfinished(other.Second)));
    }

    public SceneObject TemplateOf(int index) => rows[index].City == City.None ? end : rows[index].First == PuzzleName.None ? header : cards;

    public long KeyOf(int index) => ((long)rows[index].City << 32) | (uint)rows[index].First;

    public void Bind(SceneObject item, int index)
    {
        var row = rows[index];
        item.Get<CityItem>().OrNone()?.initData(row.City, onCityClick, row.Place, Expanded.Contains(row.City));
        item.Get<LevelCardRow>().OrNone()?.Show(row.First, row.Second, onEnterLevel, row.City == Appearing ? row.Place : -1, row.City);
    }

    private static bool IsUnfinished(PuzzleName level) => level != PuzzleName.None && !PlayerDataManager.Instance.GetFinishStatus(level);

    /// <param name="Place">For a header the city's number, for cards the left level's index in its city.</param>
    private readonly record struct Row(City City, int Place, PuzzleName First = PuzzleName.None, PuzzleName Second = PuzzleName.None);
}
