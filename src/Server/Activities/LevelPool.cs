using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>
/// Chooses the models that events ask for, by <c>Rules/LevelPool.json</c>: those of the opened cities, whatever they cost there, and of as
/// many next cities as it takes for <see cref="Models"/>. Those of kits are lent to who has built them. The player needs to own none.
/// </summary>
internal sealed class LevelPool
{
    private const int City = 1, Kit = 2;

    /// <summary>The models of cities from which an event chooses. It reaches farther when too few of these are fit for it.</summary>
    public int Models { get; set; } = 60;

    /// <summary>Levels that are too special to be borrowed.</summary>
    public int[] LeftOut { get; set; } = [];

    public int LeastPieces { get; set; } = 12;

    public int MostPieces { get; set; } = 40;

    /// <summary>
    /// Lends different models. Those that the player has built lately come last, before them those that stairs are about to ask for, and
    /// before these what was lent lately.
    /// </summary>
    /// <returns>Small ones first, but what was built lately at the end, where few players come. Fewer when too few are fit.</returns>
    public static List<LevelConfig_Level> Draw(Player player, int count, Func<LevelConfig_Level, bool>? isFit = null)
    {
        var (near, far) = player.Rules.On<LevelPool>("LevelPool").Of(player);
        var (used, stairs) = (UsedModels.Of(player), StairModels.ToCome(player, UsedModels.Memory));
        var chosen = near.Concat(far).Where(row => isFit?.Invoke(row) != false)
            .OrderBy(row => UsedModels.Recent(player, used.Built, row.Id))
            .ThenBy(row => stairs.Contains(row.Id))
            .ThenBy(row => UsedModels.Recent(player, used.Lent, row.Id))
            .ThenBy(far.Contains)
            .Take(count).ToList();
        used.Lend(player, chosen.Select(row => row.Id));
        return [.. chosen.OrderBy(row => UsedModels.Recent(player, used.Built, row.Id)).ThenBy(row => row.PieceNum)];
    }

    /// <summary>
    /// The model for a place that the player comes to: the drawn one, or a new one if the player has built that meanwhile.
    /// </summary>
    /// <param name="drawn">The models of all places, which stay different.</param>
    public static int Renew(Player player, int model, IEnumerable<int> drawn, Func<LevelConfig_Level, bool>? isFit = null)
    {
        var built = UsedModels.Of(player).Built;
        if (IsNew(model)) return model;

        var others = Draw(player, 1, row => IsNew(row.Id) && !drawn.Contains(row.Id) && isFit?.Invoke(row) != false);
        return others is [var other] ? other.Id : model;

        bool IsNew(int level) => UsedModels.Recent(player, built, level) == 0;
    }

    private (List<LevelConfig_Level> Near, List<LevelConfig_Level> Far) Of(Player player)
    {
        var levels = player.Tables.Rows<LevelConfig_Level>().FindAll(IsFit);
        var (open, lent) = (ChampionshipDeal.OpenCities(player), 0);
        var (near, far) = (new List<LevelConfig_Level>(), new List<LevelConfig_Level>());
        var cities = player.Tables.Rows<Achievement_CityAchievement>();
        foreach (var city in cities.OrderBy(city => !open.Contains(city.CityId)).ThenBy(city => city.OrderInUI))
        {
            var models = levels.FindAll(row => row.Type == City && row.City == city.CityId);
            (open.Contains(city.CityId) || lent < Models ? near : far).AddRange(models);
            lent += models.Count;
        }

        near.AddRange(levels.Where(row => row.Type == Kit && player.Save[row.NameDes + ProfileKeys.Finished] == "1"));
        return (near, far);
    }

    private bool IsFit(LevelConfig_Level row) =>
        !LeftOut.Contains(row.Id) && row.PieceNum >= LeastPieces && row.PieceNum <= MostPieces;
}
