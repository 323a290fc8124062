using Brenvale.Engine;

namespace Brenvale.Game.Home;

/// <summary>The rows of the city list: a header for each city, the card rows of the expanded ones, and the end of the route.</summary>
internal sealed class CityListRows(Action<City> onCityClick, Action<PuzzleName, City> onEnterLevel) : IListRows
{
    /// <summary>The least width of the column, as a part of its height, that holds three cards side by side.</summary>
    private const float ThreeCardsWidth = 0.73f;

    private readonly SceneObject header = Resources.Load<SceneObject>("prefab/UI/MainPanel/cityItem")!;
    private readonly SceneObject twoCards = Resources.Load<SceneObject>("prefab/UI/Common/puzzleShowItem")!;
    private readonly SceneObject threeCards = Resources.Load<SceneObject>("prefab/UI/MainPanel/WideCardRow")!;
    private readonly SceneObject end = Resources.Load<SceneObject>("prefab/UI/MainPanel/comingSoonItem")!;
    private readonly List<Row> rows = [];
    private int cardsInRow = 2;

    public HashSet<City> Expanded { get; set; } = [];

    /// <summary>The city whose cards play their entry animation when they are bound.</summary>
    public City Appearing { get; set; }

    public int Count => rows.Count;

    /// <summary>Reads the cities and the window's shape again.</summary>
    public void Rebuild()
    {
        var screen = App.Current.Screen;
        cardsInRow = screen.ColumnWidth > screen.Height * ThreeCardsWidth ? 3 : 2;
        rows.Clear();
        var number = 0;
        foreach (var (city, data) in PlayerDataManager.Instance.CityDataDic)
        {
            rows.Add(new Row(city, ++number));
            if (!Expanded.Contains(city)) continue;
            var levels = data.LevelIdList.Select(id => (PuzzleName)id).Chunk(cardsInRow);
            rows.AddRange(levels.Select((row, i) => new Row(city, i * cardsInRow, row)));
        }

        rows.Add(new Row(City.None, 0));
    }

    /// <summary>The row of a city's header, or -1.</summary>
    public int IndexOf(City city) => city == City.None ? -1 : rows.FindIndex(row => row.City == city);

    /// <summary>The row of a level's card; -1 while its city is folded in.</summary>
    public int IndexOf(PuzzleName level) => rows.FindIndex(row => row.Levels.Contains(level));

    public City CityAt(int index) => rows[index].City;

    public PuzzleName LevelAt(int index) => rows[index].Levels.FirstOrDefault();

    public SceneObject TemplateOf(int index) => rows[index] switch
    {
        { City: City.None } => end,
        { Levels: [] } => header,
        _ => cardsInRow == 3 ? threeCards : twoCards,
    };

    public long KeyOf(int index) => ((long)rows[index].City << 32) | (uint)rows[index].Levels.FirstOrDefault();

    public void Bind(SceneObject item, int index)
    {
        var row = rows[index];
        item.Get<CityItem>().OrNone()?.InitData(row.City, onCityClick, row.Place, Expanded.Contains(row.City));
        item.Get<LevelCardRow>().OrNone()?.Show(row.Levels, onEnterLevel, row.City == Appearing ? row.Place : -1, row.City);
    }

    /// <param name="Place">For a header the city's number, for cards the left level's index in its city.</param>
    private readonly record struct Row(City City, int Place, params PuzzleName[] Levels);
}
