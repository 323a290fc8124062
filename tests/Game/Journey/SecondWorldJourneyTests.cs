/*
 * Plays three cities of the second world in turn, ending a day after each with the milestones that
 * day should have brought. SecondWorldTour does the flying and building, while Errands visits the
 * towers once a city is built. The characters must be raised first, because each level below three
 * stars gets a single attempt per BuildAll.
 */
using Brenvale.Engine;
using Brenvale.Game.Characters;
using Xunit.Abstractions;
using Function = Brenvale.Game.Enums.FunctionIdType;
using Guide = Brenvale.Game.Progress.GuideIdType;

namespace Brenvale.Game.Tests.Journey;

/// <summary>From the first city of the second world to its last, and into the towers that open on the way.</summary>
public sealed class SecondWorldJourneyTests(ITestOutputHelper output) : JourneyTest(output, PlayerStage.Rich, Milestones.InSecondWorld)
{
    private const int Levels = 16;
    private const int SubStars = 12;

    [Fact]
    public void APlayerReachesTheLastCityAndTheTowers()
    {
        var world = new SecondWorldTour(Game, Traveller);
        RaiseCharacters();

        world.BuildAll(City.Whistler);
        EndTheDay(
            Guide.SecondWorldLevel2, Guide.SecondWorldLevel3, Guide.CharacterUp1, Guide.CityGift, Guide.PageBack2,
            Guide.KnowledgeAndStarRoad, Function.TowerEntrance, Function.Tower);

        world.FlyTo(City.Bilbao1);
        world.BuildAll(City.Bilbao1);
        Errands.LearnTowers(Guide.Tower);
        EndTheDay(
            Guide.Tower, Function.RwTower, Function.LsTower, Function.KjTower, Function.YsTower, Function.CzTower, Function.ZrTower);

        world.FlyTo(City.Kochi);
        // Has to come before BuildAll: one character and long pauses keep the first level below
        // three stars, so BuildAll then plays it again with a full team.
        world.Fail(City.Kochi);
        world.BuildAll(City.Kochi);
        Errands.LearnTowers(Guide.AttributeTower);
        EndTheDay(Guide.LevelFailedTip, Guide.AttributeTower);

        // Comparing names instead of counts makes a failure readable: with two milestones unmet it
        // would show "function KjTower, guide Tower".
        Assert.Equal("", Milestones.Names(Milestones.InSecondWorld.Except(Met)));
        CheckThatHomeDoesNotNag();
        CheckWhatWasSaid();
    }

    /// <summary>What a player has after some weeks.</summary>
    private void RaiseCharacters()
    {
        Own(CharacterEnum.BEERGRIL);
        new CharacterDebugOptions().GiveMaterials();
        Game.App.RunUntilIdle();
        foreach (var character in (CharacterEnum[])[CharacterEnum.LILI, CharacterEnum.ALICE, CharacterEnum.YUKATE, CharacterEnum.BEERGRIL])
        {
            CharacterStarLevelManager.Instance.UpdateCharacterLevel(Levels, (int)character, SendOptions.Silent);
            CharacterStarLevelManager.Instance.UpdateCharacterStar(SubStars, (int)character, SendOptions.Silent);
        }

        Game.App.RunUntilIdle();
    }
}
