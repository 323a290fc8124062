/*
 * Feeds badge records and stored values straight to the achievement manager and checks the names,
 * goals and pop-ups that follow, without playing or clicking. Records go in through Apply or
 * UpdateSysAchievementInfo, and pop-ups collect in one waiting queue. Each test sets up its own
 * records in the world that the base class provides.
 */
using Brenvale.Game.Progress;
using Brenvale.Game.Tests.Player;

namespace Brenvale.Game.Tests.Progress;

/// <summary>Medals for repeated deeds and for ranks, by the records that the server and the device keep.</summary>
public sealed class BadgeTests : SmallWorld
{
    private static AchievementDataManager Manager => AchievementDataManager.Instance;

    [Fact]
    public void AWinsBadgeCountsToTheNextOneAndOthersTellHowOftenTheyWereWon()
    {
        const int wins = (int)SysAchievementName.Win100, rank = (int)SysAchievementName.Ranking3;
        var name = Texts.Get(Manager.GetSysAchievementById(wins)!.NameId);
        // Before any record arrives, the name stands alone without a count.
        Assert.Equal(name, Manager.GetUserAchievementName(wins));
        Manager.Apply(new() { id = wins, userCurrent = 57, userNext = 100, userSum = 2, type = SysAchievement.Settled });
        // This record leaves userNext unset. The name must keep the 100 from the record before and
        // show 58/100.
        Manager.Apply(new() { id = wins, userCurrent = 58, userSum = 2, type = SysAchievement.Settled });
        Assert.Equal($"{name} (58/100)", Manager.GetUserAchievementName(wins));

        Manager.Apply(new() { id = rank, userSum = 2, type = SysAchievement.Settled });
        // The sum is 2 for both badges, but only the rank badge tells it, as the wins badge
        // already shows its progress by the count.
        Assert.Equal("", AchievementTexts.RepeatedWins(Manager.GetSysAchievementById(wins)!));
        Assert.Contains("×2", AchievementTexts.RepeatedWins(Manager.GetSysAchievementById(rank)!), StringComparison.Ordinal);
    }

    [Fact]
    public void TheHighestBadgeLeavesNothingToReach()
    {
        var (top, second) = (Manager.GetSysAchievementById((int)SysAchievementName.Ranking1)!, (int)SysAchievementName.Ranking2);
        // The second place comes first because it still leaves a goal above it. Only the first
        // place turns the goal into the text for mastery.
        Manager.Apply(new() { id = second, userSum = 1, type = SysAchievement.Settled });
        Assert.NotEqual(Texts.Get(TextId.AchievementMastered), AchievementTexts.GoalWithCount(Manager.GetSysAchievementById(second)!));
        Manager.Apply(new() { id = top.Id, userSum = 1, type = SysAchievement.Settled });
        Assert.Equal(Texts.Get(TextId.AchievementMastered), AchievementTexts.GoalWithCount(top));
    }

    [Fact]
    public void ALowerBadgeOfTheTowerIsNotAnnouncedAfterTheHighest()
    {
        // Marks the highest badge's pop-up as shown before the lower badge arrives. The order
        // matters, as the lower one is held back by this record.
        AchievementKeys.TowerPopUpShown((int)SysAchievementName.TowerRanking1).Value = true;
        Manager.UpdateSysAchievementInfo((int)SysAchievementName.TowerRanking10, 0, isFromLogin: false, SysAchievement.Receivable);
        Assert.Empty(Manager.PopUps.Waiting);
    }

    /// <summary>In a reward, 1 stands for diamonds and 2 for coins.</summary>
    [Fact]
    public void DamagedPartsOfARewardAreLeftOut() =>
        Assert.Equal(new RewardInfo(20, 500), RewardInfo.Parse("1_20,2_450,2_50,2_0,2_-5,1,3_9"));

    [Fact]
    public void TheNewsOfAHigherMedalOutlastsTheClaimOfALowerOne()
    {
        var builder = Manager.GetSysAchievementById((int)SysAchievementName.Builder)!;
        // The level is set directly, so the entry queued next stands for silver. A claim of copper
        // then leaves it waiting, and only the claim of silver removes it.
        builder.SysAchievementLevel = SysAchievementLevel.Silver;
        Manager.PopUps.Add(builder);
        Manager.PopUps.Remove(builder.Id, SysAchievementLevel.Copper);
        Assert.Single(Manager.PopUps.Waiting);
        Manager.PopUps.Remove(builder.Id, SysAchievementLevel.Silver);
        Assert.Empty(Manager.PopUps.Waiting);
    }

    [Fact]
    public void ABadgeOfTheTowerIsToldInMyWorldOnly()
    {
        Manager.PopUps.Add(Manager.GetSysAchievementById((int)SysAchievementName.TowerRanking10)!);
        Assert.False(Manager.PopUps.OfferAtHome(isSecond: false));
        // The same waiting badge is offered or held back by the open screen alone: nothing else
        // changes between the two calls.
        UIManager.Instance.ShowUI(GameState.MyWorld);
        Assert.True(Manager.PopUps.OfferAtHome(isSecond: false));
    }

    [Theory]
    [InlineData(-2, SysAchievementLevel.None)]
    [InlineData(2, SysAchievementLevel.Silver)]
    [InlineData(9, SysAchievementLevel.Gold)]
    public void ADamagedRecordOfSpendingGivesAMedalThatThereIs(int stored, SysAchievementLevel level)
    {
        const int spending = (int)SysAchievementName.SpendBigMoney;
        // The damaged number has to be stored before the update, which reads it as a login would.
        // Values outside the medals end at the nearest one, so -2 gives None and 9 gives Gold.
        AchievementKeys.SpendingLevel(spending).Value = stored;
        Manager.UpdateSysAchievementInfo(spending, isFromLogin: true);
        Assert.Equal(level, Manager.GetSysAchievementById(spending)!.SysAchievementLevel);
    }
}
