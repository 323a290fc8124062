using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>What the tables say about the pet home.</summary>
internal sealed class HomeDesign(DesignTables tables)
{
    public const int FirstSky = 1;
    private const int OpensWithArea = 1;
    private const int MinutesAnHour = 60;

    public List<PetHome_HomeConfig> Levels => tables.Rows<PetHome_HomeConfig>();

    public List<PetHome_HomeArea> Areas => tables.Rows<PetHome_HomeArea>();

    public List<PetHome_HomePet> Places => tables.Rows<PetHome_HomePet>();

    public List<PetHome_HomeAreaPoint> BuildPoints => tables.Rows<PetHome_HomeAreaPoint>();

    public List<PetHome_HomeFurniture> Furniture => tables.Rows<PetHome_HomeFurniture>();

    public List<PetHome_HomeSky> Skies => tables.Rows<PetHome_HomeSky>();

    public List<PetHome_HomeDecorate> Decorations => tables.Rows<PetHome_HomeDecorate>();

    public List<Pet_PetEvent> Events => tables.Rows<Pet_PetEvent>();

    public List<Pet_PetGift> Gifts => tables.Rows<Pet_PetGift>();

    public static int MinutesOf(PetHome_HomePet place) => place.TimeLimit * MinutesAnHour;

    /// <summary>The area with which a place opens; null for one that is always open.</summary>
    public static int? AreaOf(PetHome_HomePet place) => place.UnlockType == OpensWithArea ? place.UnlockVar : null;

    /// <summary>What a level brings, as goods or as an area; null for a level without a reward.</summary>
    public static (int Type, int Id)? RewardOf(PetHome_HomeConfig level) =>
        level.UnlockArea > 0 ? (HomeLevelReward.Area, level.UnlockArea)
        : level.RewardID > 0 ? (HomeLevelReward.Plan, level.RewardID)
        : null;

    /// <summary>The price by a way of paying; null when the row doesn't offer it.</summary>
    public static int? PriceOf(string ways, string values, int way)
    {
        var index = StoreGoods.Numbers(ways, '_').IndexOf(way);
        return index < 0 ? null : StoreGoods.Numbers(values, '_').ElementAtOrDefault(index);
    }

    /// <summary>The highest level that some experience reaches, from 1.</summary>
    public PetHome_HomeConfig LevelAt(int experience) =>
        Levels.LastOrDefault(level => level.TotalExp <= experience) ?? new PetHome_HomeConfig { Id = 1 };

    /// <summary>What each property gains, from the first one.</summary>
    public static List<int> ScoresOf(PetHome_HomeConfig level) => StoreGoods.Numbers(level.PropertyScore, ',');

    public int OutputOf(int pet) => tables.Rows<Pet_Pet>().Find(row => row.Id == pet)?.Output ?? 0;

    /// <summary>The decorations that stand in an area when it opens.</summary>
    public List<DecorateServerPoint> DecorationsOf(int area) =>
        [.. (Areas.Find(row => row.Id == area)?.Decorate ?? "").Split('|', StringSplitOptions.RemoveEmptyEntries)
            .Select(part => StoreGoods.Numbers(part, ',')).Where(numbers => numbers.Count == 4)
            .Select(numbers => new DecorateServerPoint
            {
                id = numbers[0],
                areaId = area,
                pointInfoList = [numbers[1] * 1000, 0, numbers[2] * 1000, 1000, numbers[3] * 1000],
            })];
}
