/*
 * Takes a prepared rich player through two groups of events, which are reached by moving the
 * clock. Each group starts with an EndTheDay without arguments, which restarts the game a day
 * later and demands that nothing new was met, and ends with one that names exactly the guides just
 * learned. The closing checks use what the base class gathered on the way.
 */
using Brenvale.Game.Activities.Hub;
using Xunit.Abstractions;
using Guide = Brenvale.Game.Progress.GuideIdType;

namespace Brenvale.Game.Tests.Journey;

/// <summary>Through the events that open to advanced players, on days when they run.</summary>
public sealed class EventJourneyTests(ITestOutputHelper output) : JourneyTest(output, PlayerStage.Rich, Milestones.InEvents)
{
    [Fact]
    public void APlayerJoinsEveryEvent()
    {
        Progression.FinishLevels(60);
        // With the day that EndTheDay adds, the first group is played twelve days after the start.
        TimeManager.Skip(TimeSpan.FromDays(11));
        EndTheDay();
        Errands.LearnActivity(OverallActivityType.WorkShop, Guide.WorkShop);
        Errands.LearnActivity(OverallActivityType.PetHomeBattle, Guide.PetHomeBattle);
        Errands.LearnActivity(OverallActivityType.GraffitiChamber, Guide.GraffitiChamber);
        Errands.LearnActivity(OverallActivityType.TreasureHunt, Guide.TreasureHunt);
        Errands.LearnActivity(OverallActivityType.ChallengeStar, Guide.ChallengeStar);
        Errands.LearnActivity(OverallActivityType.Championships, Guide.Championships);
        PlayAtTheChampionships();
        EndTheDay(
            Guide.WorkShop, Guide.PetHomeBattle, Guide.GraffitiChamber, Guide.TreasureHunt, Guide.ChallengeStar, Guide.Championships,
            Guide.Championships_Tools);

        // The restart above, these sixteen days and the next restart add up to eighteen days
        // between the two groups.
        TimeManager.Skip(TimeSpan.FromDays(16));
        EndTheDay();
        Errands.LearnActivity(OverallActivityType.CombosPop, Guide.Combos);
        Errands.LearnActivity(OverallActivityType.TravelDiary, Guide.TravelDiary);
        Errands.LearnActivity(OverallActivityType.Adventure, Guide.Adventure);
        EndTheDay(Guide.Combos, Guide.TravelDiary, Guide.Adventure);

        // The constructor asserted that none of these was met beforehand, so each must have been
        // met during this test. Comparing names makes a failure list the missing ones.
        Assert.Equal("", Milestones.Names(Milestones.InEvents.Except(Met)));
        CheckThatHomeDoesNotNag();
        CheckWhatWasSaid();
    }

    private void PlayAtTheChampionships()
    {
        // No tab is chosen here, so this must directly follow the errand that opened the
        // Championships tab.
        Traveller.SettleOn(GameState.OverallActivtyBar);
        Traveller.Tap("Model", "ChampionshipsStartChallengePanel/OkBtn");
        Errands.Learn(Guide.Championships_Tools);
        Traveller.PlayScoredLevel(GameState.ChampionshipsResultPanel);
    }
}
