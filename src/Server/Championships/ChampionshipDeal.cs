using Brenvale.Game.ConfigTables;

namespace Brenvale.Server;

/// <summary>Chooses a period's models from the cities that the player has opened: two free ones, and one that is sold for coins.</summary>
internal sealed class ChampionshipDeal(Player player, ChampionshipPeriod period)
{
    private const int City = 1, Free = 1, ForCoins = 3, FreeModels = 2;

    public List<int> Models => [.. Choose(Free, FreeModels), .. Choose(ForCoins, 1)];

    public static bool IsSold(Player player, int level) =>
        player.Tables.Rows<LevelConfig_Level>().Exists(row => row.Id == level && row is { Type: City, PlayMode: ForCoins });

    private IEnumerable<int> Choose(int playMode, int count)
    {
        var cities = OpenCities();
        var levels = player.Tables.Rows<LevelConfig_Level>()
            .FindAll(row => row.Type == City && row.PlayMode == playMode && cities.Contains(row.City));
        return levels.Count == 0 ? [] : Enumerable.Range(period.Number * count, count).Select(index => levels[index % levels.Count].Id);
    }

    /// <summary>The first city, and those in which the player has built something.</summary>
    private HashSet<int> OpenCities()
    {
        var cities = player.Tables.Rows<Achievement_CityAchievement>();
        return [.. cities.Take(1).Concat(cities.Where(HasBuiltIn)).Select(city => city.CityId)];
    }

    private bool HasBuiltIn(Achievement_CityAchievement city) =>
        AchievementPrizes.Numbers(player.Save[$"cityAchieveBase_{city.Id}"], ',').Exists(level => level > 0);
}
