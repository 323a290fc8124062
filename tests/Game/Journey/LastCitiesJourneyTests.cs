/*
 * Takes a rich player from city to city until FirstWorldLocks.Next gives City.None, ending a day
 * after each stop. Before a flight, the free levels of the city from GetLastCity are marked as
 * finished instead of being played. The free levels of the final city in CityOrder are built
 * through the tour, and only then is its completion asserted.
 */
using Brenvale.Game.Home;
using Xunit.Abstractions;

namespace Brenvale.Game.Tests.Journey;

/// <summary>To the last city of the first world, and on when no other follows.</summary>
public sealed class LastCitiesJourneyTests(ITestOutputHelper output) : JourneyTest(output, PlayerStage.Rich, [])
{
    [Fact]
    public void APlayerFinishesTheFirstWorld()
    {
        for (var isFirst = true; FirstWorldLocks.Next is not City.None and var next; isFirst = false)
        {
            FinishFreeLevels(PlayerDataManager.Instance.GetLastCity(next));
            if (!isFirst) Tour.BuyPhotosFor(next);
            Tour.FlyTo(next);
            Tour.BuildForVideo(next);
            EndTheDay();
        }

        var last = PlayerDataManager.Instance.CityOrder[^1];
        Tour.BuildFreeLevels(last);
        EndTheDay();
        Assert.True(PlayerDataManager.Instance.GetCityIsComplete((int)last));
        CheckThatHomeDoesNotNag();
        CheckWhatWasSaid();
    }

    private static void FinishFreeLevels(City city)
    {
        var player = PlayerDataManager.Instance;
        foreach (var level in player.GetCityLevelList(city)!.Select(id => (PuzzleName)id).Where(level => !player.GetFinishStatus(level)))
        {
            // Missing level data fails this pattern too, so such a level is skipped like one of
            // another play mode.
            if (player.GetLevelDataById(level) is not { PlayMode: PlayMode.PlayMode_Free }) continue;

            player.SetFinishStatus(level, true);
            player.RefreshCityFinishStatus(level);
        }
    }
}
