/*
 * Opens cities, builds up to two levels and collects the cities' gift packs. Build mixes two
 * routes: ScoredBuilding works out the result, but the manager sends it, so that the client's own
 * state is updated as in play. The manager's calls are followed by Settle before anything reads
 * that state or goes on.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Game.SecondWorld;
using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Game.Tests.Economy;

/// <summary>Builds the levels of the second world for their next star, two a day, and opens its cities.</summary>
internal sealed class SecondWorldLevels : IHabit
{
    private const int LevelsADay = 2, MostStars = 3, Gifts = 3, SecondWorld = 2;

    private static SecondWorldManager World => SecondWorldManager.Instance;

    public void Practise(EconomyGame game)
    {
        game.Note("second world");
        if (!EconomyGame.IsUnlocked(FunctionIdType.SecondWorld)) return;

        // Tried for every city before the list is asked for, so new ones are included.
        foreach (var row in LocalModelManager.Instance.WorldTwoLevelConfig_WorldTwoCity.GetAllBeans())
            game.Tell(WORLD2_UNLOCK_CITY, new ReqUnlockSecondCity { type = SecondWorld, cityId = row.LevelCityId });
        var cities = game.Ask<ListCityData>(WORLD2_GETCITY_LIST, new ReqGetCityById())?.cityData ?? [];
        // Lowest stars come first: levels with 2, 0, 3 and 1 stars give those with 0 and 1.
        var levels = cities.SelectMany(city => city.cityLevels).Where(level => level.star < MostStars).OrderBy(level => level.star);
        foreach (var level in levels.Take(LevelsADay)) Build(game, level.levelId);
        foreach (var city in cities)
        {
            for (var gift = 1; gift <= Gifts; gift++)
                game.Tell(WORLD2_GETCITY_GIFTPACK, new ReqGetCityGiftPack { cityId = city.id, giftId = gift });
        }
    }

    private static void Build(EconomyGame game, int level)
    {
        // The level must have a row in the table; its terms set the bonus and the number of
        // characters.
        var terms = LocalModelManager.Instance.WorldTwoLevelConfig_WorldTwoLevel.GetAllBeans().Find(row => row.LevelId == level)!;
        if (ScoredBuilding.Build(game, new ReqChallengeLevel(), level, terms.RoleAddition, terms.RoleCount) is not { } result) return;

        // Read before the result is sent, because finishing the level changes it.
        var isNew = !EconomyGame.Player.GetFinishStatus((PuzzleName)level);
        // The characters have to be set before the request that follows.
        World.SetUpCharacterList(result.fightList);
        // The counts go by position, and the kinds that ScoredBuilding does not supply stay 0.
        World.SendChallengeLevelReq((PuzzleName)level, isSkipped: false, [0, result.good, result.combo, result.greatCombo, 0],
            [0, 0, result.upCombo, 0, 0], _ => { });
        game.Settle();
        game.Asked.Build(isNew ? "new" : "again", level, game.Day);
        // Counts a model only when this build finished it; a repeat for more stars adds nothing.
        if (isNew && EconomyGame.Player.GetFinishStatus((PuzzleName)level)) game.ModelsBuilt++;
        World.RequestLevelReward((PuzzleName)level, GetLevelRewardType.All, game.Habits.HasMonthCard, costAds: false, _ => { });
        game.Settle();
        game.Tell(WORLD2_TURNTABLE_DATARECEIVE, new ReqTurntableDataReceive { levelId = level, turnTableType = 1 });
    }
}
