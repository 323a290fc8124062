/*
 * Tests how a building's score is matched to a goal and which building counts for a level and
 * number of pieces.
 */
namespace Brenvale.Server.Tests;

public sealed class BestBuildingsTests
{
    /// <summary>The points on the screen are rounded one by one.</summary>
    [Fact]
    public void OnePointShortOfAGoalIsEnoughAndTwoAreNot()
    {
        // A goal out of reach gives the plain score, from which both goals below are built.
        var score = BestBuildings.ScoreOf(team: 100, factors: 10, goal: int.MaxValue);
        Assert.Equal(score + 1, BestBuildings.ScoreOf(100, 10, goal: score + 1));
        Assert.Equal(score, BestBuildings.ScoreOf(100, 10, goal: score + 2));
    }

    [Fact]
    public void AWorseBuildingDoesNotReplaceTheBestOne()
    {
        var best = new BestBuildings();
        foreach (var factors in new[] { 12, 15, 9 }) best.Note(level: 1, pieces: 10, factors);
        Assert.Equal(15, best.Repeat(1, pieces: 10), 2);
    }
}
