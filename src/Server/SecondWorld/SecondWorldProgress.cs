/*
 * Joins the stored second world state of a player with the design tables to tell which cities are
 * open, how many stars they have and which gifts are due. Stars, gift states and open cities are
 * worked out at each call from State and the table rows, not stored. Callers change State directly
 * and then call Keep to store it.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>One player's cities, levels and gifts of the second world during one request.</summary>
internal sealed class SecondWorldProgress(Player player)
{
    private const string NoteName = "world2";
    private const int FreeLevel = 1;
    private const int AdLevel = 2;

    public SecondWorldState State { get; } = player.Note<SecondWorldState>(NoteName);

    public SecondWorldRules Rules => player.Rules.On<SecondWorldRules>("SecondWorld");

    /// <summary>In the order in which they open.</summary>
    public List<WorldTwoLevelConfig_WorldTwoCity> Cities => player.Tables.Rows<WorldTwoLevelConfig_WorldTwoCity>();

    /// <summary>
    /// Made anew at each read from the two lottery tables and State.Wheel; hold on to one object
    /// when several calls belong together.
    /// </summary>
    public LuckyWheel Wheel => new(
        player,
        player.Tables.Rows<WorldTwoLevelConfig_WorldTwoLottery>()
            .ConvertAll(row => new WheelSlot(row.ChestId, row.ChestGood, row.ChestNum, row.ChestRare, row.ChestRate)),
        player.Tables.Rows<WorldTwoLevelConfig_WorldTwoLotteryCost>()
            .ConvertAll(row => new WheelPrice((TurntableButton)row.CostType, row.CostGood, row.CostNum)),
        State.Wheel);

    public int TotalStars => State.Levels.Values.Sum(level => level.Stars);

    public void Keep() => player.Keep(NoteName, State);

    /// <summary>
    /// The first row's city is open for free, the others once paid. With an empty table no city is
    /// open, not even a paid one.
    /// </summary>
    public bool IsOpen(int city) => Cities is [var first, ..] && (first.LevelCityId == city || CityMessages.IsPaid(player, city));

    /// <summary>Whether the player may open the city now. The models of kits are counted on the device only.</summary>
    public bool MayOpen(int city)
    {
        var index = Cities.FindIndex(row => row.LevelCityId == city);
        // An unknown city has index -1 and is refused. The first city has no predecessor to
        // finish, but must still meet its own conditions.
        return index >= 0 && (index == 0 || HasFreeLevelsDone(Cities[index - 1].LevelCityId))
            && Cities[index].Conditions.TrueForAll(IsMet);
    }

    public int StarsOf(int city) => LevelsOf(city).Sum(StarsOfLevel);

    /// <summary>
    /// Closed cities are left out. A level's getCoin is 0 only while the last result was on that
    /// level and still owes coins; otherwise it is 1.
    /// </summary>
    public List<CityData> Describe() => [.. Cities.Where(row => IsOpen(row.LevelCityId)).Select(row => new CityData
    {
        id = row.LevelCityId,
        starGifts = GiftsOf(row.LevelCityId),
        cityLevels = LevelsOf(row.LevelCityId).ConvertAll(level => new CityLevel
        {
            levelId = level,
            star = StarsOfLevel(level),
            getCoin = State.Reward is { Coins: > 0 } reward && reward.Level == level ? 0 : 1,
        }),
    })];

    /// <summary>
    /// Claimed is tested before the stars, so a taken gift stays taken. A gift for 6 stars is
    /// Unearned at 5 and Ready at 6. An unknown city gives an empty list.
    /// </summary>
    public List<StarGift> GiftsOf(int city) => Cities.Find(row => row.LevelCityId == city)?.Gifts.ConvertAll(gift => new StarGift
    {
        id = gift.Id,
        status = State.Gifts.Contains(new(city, gift.Id)) ? StarGiftStatus.Claimed
            : StarsOf(city) >= gift.Stars ? StarGiftStatus.Ready
            : StarGiftStatus.Unearned,
    }) ?? [];

    /// <summary>The levels of a city in play order.</summary>
    public List<int> LevelsOf(int city) =>
        Character.Numbers(player.Tables.Rows<LevelConfig_LevelCity>().Find(row => row.Id == city)?.LevelArray ?? "");

    private int StarsOfLevel(int level) => State.Levels.GetValueOrDefault(level)?.Stars ?? 0;

    /// <summary>
    /// Kinds without a case here count as met, so they don't block a city.
    /// </summary>
    private bool IsMet(CityCondition condition) => condition.Kind switch
    {
        CityConditionKind.Character => Character.Find(player, condition.Id) is { IsOwned: true },
        CityConditionKind.Stars => StarsOf(condition.Id) >= condition.Count,
        _ => true,
    };

    /// <summary>
    /// Only levels of the two listed play modes need a star. Others pass without one, as does a
    /// level that has no row, because its PlayMode is then null.
    /// </summary>
    private bool HasFreeLevelsDone(int city) => LevelsOf(city).TrueForAll(level => StarsOfLevel(level) > 0
        || player.Tables.Rows<LevelConfig_Level>().Find(row => row.Id == level)?.PlayMode is not (FreeLevel or AdLevel));
}
