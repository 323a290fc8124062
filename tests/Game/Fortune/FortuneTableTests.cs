using Brenvale.Game.Activities.Fortune;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Tests.Ui;

namespace Brenvale.Game.Tests.Fortune;

/// <summary>Tower and wheel stay closed rather than to fail in the middle of a ride or spin.</summary>
public sealed class FortuneTableTests
{
    /// <param name="row">A row of the tower's floors.</param>
    /// <param name="floors">Its floors, as the table names them.</param>
    /// <param name="cards">Its cards.</param>
    /// <param name="isComplete">Whether the tower can open.</param>
    [Theory]
    [InlineData(2, "5", "7_60_0.45,9_3_0.3,75_1_0.15,76_1_0.1", true)]
    [InlineData(2, "5,0", "7_60_0.45", true)]
    [InlineData(2, "", "7_60_0.45", false)]
    [InlineData(2, "6", "7_60_0.45", false)]
    [InlineData(2, "5", "", false)]
    [InlineData(2, "5", "7_60", false)]
    [InlineData(2, "5", "x_60_0.45", false)]
    [InlineData(2, "5", "7_x_0.45", false)]
    [InlineData(2, "5", "7_60_x", false)]
    [InlineData(1, "1,2,3,4", "7_20,8_2,9_1,7_10", true)]
    [InlineData(1, "1,2,3,4", "7_20,8_2,9_1", false)]
    [InlineData(1, "1,2,3,4", "7_20,8_2,9_1,7_10|7_15,8_1,9_2", false)]
    public void TheTowerNeedsCardsForEveryFloor(int row, string floors, string cards, bool isComplete)
    {
        using var stage = new PanelStage();
        var first = LocalModelManager.Instance.FortuneTowerConfig_FortuneRewardPool.GetBeanById(row)!;
        var (oldFloors, oldCards) = (first.Floor, first.RewardPool);
        (first.Floor, first.RewardPool) = (floors, cards);
        Assert.Equal(isComplete, new FortunePools().AreComplete);

        (first.Floor, first.RewardPool) = (oldFloors, oldCards);
        var second = LocalModelManager.Instance.FortuneTowerConfig_FortuneRewardPool_2.GetBeanById(row)!;
        (second.Floor, second.RewardPool) = (floors, cards);
        Assert.Equal(isComplete, new FortunePools().AreComplete);
    }

    /// <param name="parts">The teams of the first wheel's first part.</param>
    /// <param name="team">The prizes of the team 101 with their weights.</param>
    /// <param name="isComplete">Whether the wheel can open.</param>
    [Theory]
    [InlineData("101_102", "61_25|41_15", true)]
    [InlineData("101_102", "61_25|41", true)]
    [InlineData("101_102", "61_25|999_0", true)]
    [InlineData("", "61_25", false)]
    [InlineData("101_999", "61_25", false)]
    [InlineData("101_102", "61_x", false)]
    [InlineData("101_102", "61_25|999_5", false)]
    public void TheWheelNeedsPrizesForEveryPart(string parts, string team, bool isComplete)
    {
        using var stage = new PanelStage();
        LocalModelManager.Instance.TrunTableConfig_TurnTableRewardPool.GetBeanById(1)!.FirstReward = parts;
        LocalModelManager.Instance.TrunTableConfig_TurnTableRewardItem.GetBeanById(101)!.RewardItem = team;
        Assert.Equal(isComplete, new TurnTablePool().IsComplete);
    }
}
