/*
 * Checks the game's own tables by adding up what a player earns from free levels and city prizes
 * and setting it against photo and level prices. Nothing is played: the game is started only to
 * load the data.
 */
using Brenvale.Game.Progress;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Tests.Progress;

/// <summary>Level rewards, city prizes and prices fit together for a player who neither pays nor watches videos.</summary>
public sealed class CityEconomyTests : IDisposable
{
    private const int AlwaysOpenCities = 2;
    private const int CoinsForACitysPhotos = 1000;
    private const int FreeLevelsPerCoinLevel = 3;

    private readonly TestGame game = new(PlayerStage.FirstCity);

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    // The second world's cities open by stars, and pay by their own rules.
    private static List<CityAchievement> Cities =>
        AchievementDataManager.Instance.Cities.FindAll(city => Player.CityDataDic.ContainsKey((City)city.CityId));

    public void Dispose() => game.Dispose();

    [Fact]
    public void TheFreeLevelsOfACityOpenTheNextAndPayForItsPhotos() => Assert.All(Cities, city =>
    {
        // The levels that open the next city must be among those the achievement lists, so no coin
        // level blocks the way.
        var conditions = Player.CityDataDic[(City)city.CityId].UnlockTheConditionsList!;
        Assert.All(conditions, level => Assert.Contains(level, city.LevelIdList));
        Assert.True(LevelRewards(city) >= CoinsForACitysPhotos);
    });

    [Fact]
    public void EveryThreeFreeLevelsPayForACoinLevel()
    {
        // The average net price of a coin level: what it costs less the coins that finishing it
        // returns.
        var cost = Player.LevelDataDic.Values.Where(level => level.PlayMode == PlayMode.PlayMode_Pay)
            .Average(level => level.PayNum - LevelCoins.For(level.PieceNum));
        var (coins, finished) = (0, 0);
        foreach (var (index, city) in Cities.Index())
        {
            coins += LevelRewards(city) + AchievementTables.Prize(city.PrizeId).Coins;
            // The first two cities cost nothing here; from the third on, 1000 coins go to photos.
            if (index >= AlwaysOpenCities) coins -= CoinsForACitysPhotos;
            finished += city.LevelIdList.Count;
            // The totals run on from city to city, so the balance must hold after each. With 30
            // free levels and coins for 10 paid ones the ratio is 3, inside 2.5 to 3.5.
            Assert.InRange(finished / (coins / cost), FreeLevelsPerCoinLevel - 0.5, FreeLevelsPerCoinLevel + 0.5);
        }
    }

    private static int LevelRewards(CityAchievement city) =>
        city.LevelIdList.Sum(level => LevelCoins.For(Player.GetLevelDataById(level)!.Value.PieceNum));
}
