/*
 * Checks that a score equal to a goal already wins its star: 499 gives none, 500 the first and 700
 * all three.
 */
using Brenvale.Game.ConfigTables;

namespace Brenvale.Server.Tests;

public sealed class ScoredLevelTests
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
}
