using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Game.SecondWorld;

/// <summary>A city of the second world: its row, and how far the player has come in it.</summary>
public sealed class LevelNo2City(WorldTwoLevelConfig_WorldTwoCity row, IEnumerable<int> levels)
{
    public int Id => row.Id;

    public int LevelCityId => row.LevelCityId;

    public List<CityCondition> Conditions { get; } = row.Conditions;

    /// <summary>The stars and goods of each gift.</summary>
    public List<CityGift> Gifts { get; } = row.Gifts;

    public bool IsUnlocked { get; internal set; }

    public List<StarGift> StarGifts { get; internal set; } = [.. Enumerable.Range(1, 3).Select(id => new StarGift { id = id })];

    public List<CityLevel> CityLevels { get; internal set; } = [.. levels.Select(id => new CityLevel { levelId = id })];

    public int Stars => CityLevels.Sum(level => level.star);

    public int FinishedLevels => CityLevels.Count(level => level.star > 0);

    public bool HasGift(StarGiftStatus status) => StarGifts.Exists(gift => gift.status == status);

    /// <summary>The server lists only open cities.</summary>
    internal void Adopt(CityData data) => (StarGifts, CityLevels, IsUnlocked) = (data.starGifts, data.cityLevels, true);

    internal void SetStars(int levelId, int stars)
    {
        foreach (var level in CityLevels.Where(level => level.levelId == levelId)) level.star = stars;
    }
}
