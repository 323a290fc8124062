/*
 * Scores, prizes, growth and periods are tried at or around their limits, where a comparison that
 * is off by one would show. The rules are called directly on small objects built in each test,
 * with no server or data folder.
 */
using Brenvale.Game.ConfigTables;

namespace Brenvale.Server.Tests;

/// <summary>What exactly reaches a limit, and what is just past it.</summary>
public sealed class LimitTests
{
    [Theory]
    [InlineData(499, 0)]
    [InlineData(500, 1)]
    [InlineData(600, 2)]
    [InlineData(700, 3)]
    public void AScoreThatReachesItsGoalWinsTheStar(int score, int stars)
    {
        var row = new WorldTwoLevelConfig_WorldTwoLevel { StarNeed1 = 500, StarNeed2 = 600, StarNeed3 = 700 };
        Assert.Equal(stars, new ScoredLevel(row, Pieces: 10, MainProperty: 1).StarsFor(score));
    }

    /// <summary>The points on the screen are rounded one by one.</summary>
    [Fact]
    public void OnePointShortOfAGoalIsEnoughAndTwoAreNot()
    {
        // A goal out of reach gives the plain score. A goal one above it lifts the result to the
        // goal, and a goal two above leaves it as it was.
        var score = BestBuildings.ScoreOf(team: 100, factors: 10, goal: int.MaxValue);
        Assert.Equal(score + 1, BestBuildings.ScoreOf(100, 10, goal: score + 1));
        Assert.Equal(score, BestBuildings.ScoreOf(100, 10, goal: score + 2));
    }

    [Fact]
    public void AWorseBuildingDoesNotReplaceTheBestOne()
    {
        var best = new BestBuildings();
        // The 15 replaces the 12 and the 9 changes nothing, so Repeat gives 15 for the same ten
        // pieces, compared to two decimals.
        foreach (var factors in new[] { 12, 15, 9 }) best.Note(level: 1, pieces: 10, factors);
        Assert.Equal(15, best.Repeat(1, pieces: 10), 2);
    }

    /// <summary>
    /// PrizePlace gives an index from 0: place 3 of three prizes is index 2, and place 4 has no
    /// prize, hence -1.
    /// </summary>
    [Theory]
    [InlineData(3, 2)]
    [InlineData(4, -1)]
    public void TheLastPlaceWithAPrizeHasOne(int place, int prize) =>
        Assert.Equal(prize, new ArenaRules { Prizes = [100, 50, 20] }.PrizePlace(place));

    /// <param name="minutes">On the clock since the flowers began to grow; it may have been set back, and the run takes an hour.</param>
    [Theory]
    [InlineData(-30, 0)]
    [InlineData(59, 59)]
    [InlineData(60, 60)]
    [InlineData(500, 60)]
    public void FlowersGrowOnlyWhileTheirRunLasts(int minutes, int grown)
    {
        var start = new DateTimeOffset(2024, 3, 1, 0, 0, 0, TimeSpan.Zero);
        var run = new GardenRun { Start = start, End = start.AddHours(1) };
        Assert.Equal(grown, run.GrownMinutes(start.AddMinutes(minutes), length: 60));
    }

    /// <summary>
    /// Twelve days in periods of 3 make four. Day 3 opens period 3 / 3 + 1 = 2, a day before the
    /// start counts as period 1, and day 40 as the last, 4.
    /// </summary>
    [Theory]
    [InlineData(-1, 1)]
    [InlineData(3, 2)]
    [InlineData(40, 4)]
    public void AChampionshipIsAlwaysInOneOfItsPeriods(int day, int number)
    {
        var start = new DateTimeOffset(2024, 3, 1, 0, 0, 0, TimeSpan.Zero);
        var round = new Round(1, true, start, start.AddDays(12), default, 0);
        Assert.Equal(number, ChampionshipPeriod.At(round, days: 3, start.AddDays(day)).Number);
    }
}
