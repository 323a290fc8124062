/*
 * Checks how a board's number is derived from an activity's type and number, and how a board's
 * reward texts are parsed.
 */
using Brenvale.Game.Tower;
using static Brenvale.Game.Tower.ActivityIdentifierType;

namespace Brenvale.Game.Tests.Tower;

public sealed class RankListDataTests
{
    /// <summary>
    /// Activity 2 of the player board becomes 10_002 and puzzle activity 5 becomes 20_005, while
    /// player activity 1 and puzzle activity 4 keep their numbers.
    /// </summary>
    [Theory]
    [InlineData(ClimbTowerRankList, 80, 80)]
    [InlineData(ClimbTowerPlayerRankList, 1, 1)]
    [InlineData(ClimbTowerPlayerRankList, 2, 10_002)]
    [InlineData(PuzzleModelRankList, 4, 4)]
    [InlineData(PuzzleModelRankList, 5, 20_005)]
    public void BoardsOfActivitiesWithTheSameNumberAreApart(ActivityIdentifierType type, int activity, int board) =>
        Assert.Equal(board, RankListIdentifierManager.GetRankListIdentifierID(type, activity));

    [Fact]
    public void WhatIsNoNumberIsLeftOutOfABoardsTexts()
    {
        // The entries "x:5" and "3" are dropped, having no numeric key or no value. In
        // "4:23_y_0_24" both "y" and 0 are left out, which leaves 23 and 24.
        var board = RankListReward.Parse("1:21;x:5;3;4:23_y_0_24", "1:IconBg65;2:IconBg7");
        Assert.Equal((21, -1, "IconBg65"), (board.Title, board.FrameName, board.Frame));
        Assert.Equal([23, 24], board.Rules);
        Assert.Equal("", RankListReward.Parse(null, "2:IconBg7").Frame);
    }
}
