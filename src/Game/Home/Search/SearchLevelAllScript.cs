using Brenvale.Engine;

namespace Brenvale.Game.Home;

/// <summary>The entrances to the level search, and the view of its hits.</summary>
public sealed class SearchLevelAllScript : Component
{
    private const int MostHitsAboveGuide = 5;

    public RecyclingList Scroll = null!;
    public Text CountText = null!;
    public SceneObject EmptyState = null!;
    public SceneObject Guide = null!;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    /// <summary>The levels of cities whose name holds the text, then those of such kits, then the levels whose own name holds it.</summary>
    public static List<SearchLevelNodeData> GetLevelDataListBySearchValue(string query) => new LevelSearch(query).Run();

    /// <summary>The unfinished city levels of a price class; ad levels count as coin levels.</summary>
    public static List<SearchLevelNodeData> GetUnfinishedLevelDataListInCity(SearchLevelType type)
    {
        IEnumerable<SearchLevelNodeData> Unfinished(IEnumerable<LevelCityData> cities, Func<PuzzleName, bool> isFinished) =>
            from city in cities
            from level in city.LevelIdList.Select(id => (PuzzleName)id)
            where Player.GetLevelDataById(level) is { } data && IsOfClass(data.PlayMode, type) && !isFinished(level)
            select new SearchLevelNodeData { City = city.CityIndex, Level = level };

        return
        [
            .. Unfinished(Player.CityDataDic.Values, level => Player.GetFinishStatus(level)),
            .. Unfinished(Player.SecondCityDataDic.Values, level => Player.GetSecondWorldLevelFinishStatus(level)),
        ];
    }

    public void Show(List<SearchLevelNodeData> hits)
    {
        CountText.Text = hits.Count == 0 ? "" : Texts.Get(TextId.SearchHitCount, hits.Count);
        EmptyState.SetActive(hits.Count == 0);
        Guide.SetActive(hits.Count <= MostHitsAboveGuide);
        Scroll.Show(new SearchLevelRows(hits));
        Scroll.Offset = 0;
    }

    private static bool IsOfClass(PlayMode mode, SearchLevelType type) => type switch
    {
        SearchLevelType.Free => mode == PlayMode.PlayMode_Free,
        SearchLevelType.Coin => mode is PlayMode.PlayMode_Pay or PlayMode.PlayMode_Ad,
        SearchLevelType.Diamond => mode == PlayMode.PlayMode_Diamond,
        _ => false,
    };
}
