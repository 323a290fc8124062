using System.Globalization;

namespace Brenvale.Game.Home;

/// <summary>Finds levels by a text in the name of their city, of their kit or of their own.</summary>
internal sealed class LevelSearch(string query)
{
    private readonly List<SearchLevelNodeData> cityHits = [], kitHits = [], levelHits = [];

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    /// <summary>The levels of matching cities, then those of matching kits, then those whose own name matches.</summary>
    public List<SearchLevelNodeData> Run()
    {
        foreach (var city in Player.CityDataDic.Values.Concat(Player.SecondCityDataDic.Values))
            Add(new() { City = city.CityIndex }, city.LevelIdList, Matches(Texts.Get(city.CityNameId)) ? cityHits : null);
        foreach (var id in GameReleaseManager.Instance.GetThemeArray())
        {
            if (!Player.ThemeDataDic.TryGetValue(id, out var theme)) continue;
            if (theme.ThemeType == ThemeType.Level) AddSingleLevels(theme.IdArray.Split('_').Select(Number));
            if (theme.ThemeType == ThemeType.Kit) AddKit((Kit)Number(theme.IdArray));
        }

        return [.. cityHits, .. kitHits, .. levelHits];
    }

    private static int Number(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : -1;

    private bool Matches(string name) => name.Contains(query, StringComparison.OrdinalIgnoreCase);

    private void AddKit(Kit id)
    {
        if (Player.GetKitDataById(id) is not { } kit) return;
        var place = new SearchLevelNodeData { Kit = kit.KitIndex, Classification = kit.Classification };
        Add(place, kit.LevelIdList, Matches(Texts.Get(kit.KitNameID)) ? kitHits : null);
    }

    private void AddSingleLevels(IEnumerable<int> levels)
    {
        foreach (var level in levels)
        {
            var classification = (KitClassification)Player.GetSingleLevelClassification((PuzzleName)level);
            Add(new() { IsSingleLevel = true, Classification = classification }, [level], placeHits: null);
        }
    }

    /// <param name="placeHits">Takes all of the levels; null when only those count whose own name matches.</param>
    private void Add(SearchLevelNodeData place, List<int> levels, List<SearchLevelNodeData>? placeHits)
    {
        foreach (PuzzleName level in levels)
        {
            if (Player.GetLevelDataById(level) is not { } data) continue;
            if (placeHits is not null) placeHits.Add(place with { Level = level });
            else if (Matches(LanguageManager.Instance.GetInfoByLevelNameID(data.NameID))) levelHits.Add(place with { Level = level });
        }
    }
}
