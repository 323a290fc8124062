using Xunit.Abstractions;
using Guide = Brenvale.Game.Progress.GuideIdType;

namespace Brenvale.Game.Tests.Journey;

/// <summary>A player who fought last week finds out how to praise its winners.</summary>
public sealed class ArenaJourneyTests(ITestOutputHelper output) : JourneyTest(output, PlayerStage.Veteran, Milestones.InArena)
{
    [Fact]
    public void APlayerPraisesTheWinnersOfLastWeek()
    {
        Errands.LearnArenaLikes();
        EndTheDay(Guide.ArenaLike);
        CheckThatHomeDoesNotNag();
        CheckWhatWasSaid();
    }
}
