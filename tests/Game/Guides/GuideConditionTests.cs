/*
 * Checks the player's counts and goods that let a guide start or a feature open. Each test sets
 * the state of the player and then asks the condition just below, at or above its limit.
 */
using Brenvale.Game.Progress;
using Brenvale.Game.Tests.Player;

namespace Brenvale.Game.Tests.Guides;

public sealed class GuideConditionTests : SmallWorld
{
    /// <summary>The player has finished two levels of the first world, three of the second and four in all, some of them again.</summary>
    [Theory]
    [InlineData(GuideOpenCondition.FirstWorldFinishLevel, 2)]
    [InlineData(GuideOpenCondition.SecondWorldFinishLevel, 3)]
    [InlineData(GuideOpenCondition.FinishLevel, 4)]
    public void AGuideMayStartFromTheNumberOfLevelsOn(GuideOpenCondition kind, int number)
    {
        (Player.FirstWorldLevelCompleteCount, Player.SecondWorldLevelCompleteCount) = (2, 3);
        Player.SetLevelCompleteCount(4);
        // With a count of 2, the numbers 1, 2 and 3 are tried: a condition holds as soon as the
        // count reaches its number.
        Assert.Equal([true, true, false], new[] { -1, 0, 1 }.Select(more => GuideCondition.Of((int)kind, number + more).Holds()));
    }

    [Theory]
    [InlineData("1", "2", 1, false)]
    [InlineData("1", "2", 2, true)]
    [InlineData("1", "", 0, true)]
    [InlineData("1_2", "2_3", 2, true)]
    [InlineData("1_2", "2_4", 2, false)]
    public void AFeatureOpensWhenAllItsConditionsHold(string kinds, string numbers, int levels, bool isOpen)
    {
        (Player.FirstWorldLevelCompleteCount, Player.SecondWorldLevelCompleteCount) = (levels, 3);
        // Kinds and numbers are paired by position: "1_2" with "2_4" asks for 2 of kind 1 and 4 of
        // kind 2, which fails as the second count is 3. An empty number is already met at 0.
        Assert.Equal(isOpen, new FunctionUnlockData(new() { UnlockType = kinds, UnlockNum = numbers }).IsUnlocked());
    }

    [Fact]
    public void WithoutATipNobodyIsShownHowToUseOne()
    {
        var guide = GuideHelper.Instance.GetAllGuideDatas().First(row => row.Id == GuideIdType.CorePlayTip);
        Player.FirstWorldLevelCompleteCount = 0;
        Player.SetGoods(GoodsType.Tip, 1);
        Assert.False(GuideHelper.Instance.IsClosed(guide));
        // The level count stays at 0, so the missing tip alone closes the guide.
        Player.SetGoods(GoodsType.Tip, 0);
        Assert.True(GuideHelper.Instance.IsClosed(guide));
    }
}
