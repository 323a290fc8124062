using Brenvale.Game.ConfigTables;

namespace Brenvale.Server;

/// <summary>
/// Chooses a period's models: two free ones from the cities that the player has opened, and one that may have to be got first. The
/// third is in turn sold for coins in such a city, the next one of a kit, and from the next city of the second world.
/// </summary>
internal sealed class ChampionshipDeal(Player player, ChampionshipPeriod period)
{
    private const int City = 1, Free = 1, ForCoins = 3, FreeModels = 2;

    public List<int> Models => [.. FreeOnes(), .. Wanted()];

    /// <summary>Whether a pack brings the model. The free ones of open cities need none.</summary>
    public static bool IsSold(Player player, int level) =>
        Find(player, level) is { PlayMode: not Free } || InNextCity(player).Contains(level);

    /// <summary>The first city, and those in which the player has built something.</summary>
    public static HashSet<int> OpenCities(Player player)
    {
        var cities = player.Tables.Rows<Achievement_CityAchievement>();
        return [.. cities.Take(1).Concat(cities.Where(city => HasBuiltIn(player, city))).Select(city => city.CityId)];
    }

    private static bool HasBuiltIn(Player player, Achievement_CityAchievement city) =>
        StoreGoods.Numbers(player.Save[$"cityAchieveBase_{city.Id}"], ',').Exists(level => level > 0);

    private static LevelConfig_Level? Find(Player player, int level) =>
        player.Tables.Rows<LevelConfig_Level>().Find(row => row.Id == level);

    private static List<int> InNextCity(Player player)
    {
        var world = new SecondWorldProgress(player);
        var next = world.Cities.Find(city => !world.IsOpen(city.LevelCityId))?.LevelCityId;
        var levels = player.Tables.Rows<LevelConfig_Level>();
        return levels.FindAll(row => row is { Type: City, PlayMode: Free } && row.City == next).ConvertAll(row => row.Id);
    }

    private IEnumerable<int> FreeOnes()
    {
        var models = InOpenCities(Free);
        return Enumerable.Range(period.Number * FreeModels, FreeModels).Select(index => models[index % models.Count]);
    }

    private IEnumerable<int> Wanted()
    {
        List<int>[] sources = [InOpenCities(ForCoins), NextOfKits(), InNextCity(player)];
        var (round, turn) = Math.DivRem(period.Number, sources.Length);
        var models = sources[turn..].Concat(sources).First(models => models.Count > 0);
        return [models[round % models.Count]];
    }

    private List<int> InOpenCities(int playMode)
    {
        var cities = OpenCities(player);
        return player.Tables.Rows<LevelConfig_Level>()
            .FindAll(row => row.Type == City && row.PlayMode == playMode && cities.Contains(row.City)).ConvertAll(row => row.Id);
    }

    /// <summary>The next model of each kit that is sold in the game, or that an event offers for the whole period.</summary>
    private List<int> NextOfKits()
    {
        var rules = ChampionshipRules.Of(player);
        var events = rules.KitEvents.Select(kind => Calendar.RoundOf(player, kind));
        var offered = events.Where(round => round.IsRunning && round.End >= period.End).Select(round => round.Kit);
        return [.. rules.Kits.Concat(offered).Select(NextOf).Where(model => model > 0)];
    }

    private int NextOf(int kit)
    {
        var models = KitTurns.ModelsOf(player, kit).FindAll(model => Find(player, model) is { PlayMode: not Free });
        return models.Find(model => !Unlocks.HasAll(player, [model])) is > 0 and var next ? next : models.FirstOrDefault();
    }
}
