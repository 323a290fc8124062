/*
 * Checks rewards that were won but not taken: the red dot, the list that holds them, its paging,
 * its videos, and what becomes of them when a round or month ends. Rewards get there by leaving a
 * result through BackBtn, or in bulk through WinAndLeaveRewards, which reports won floors without
 * playing them. The tests then claim from the list, or move the clock with TimeManager.Skip and
 * let the game run so that it notices the new time. Several of them load or open things a second
 * time, to compare fresh data with what the screen had shown.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Kits;
using Brenvale.Game.Tower;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Tower;

/// <summary>Rewards that wait in the towers until the player takes them.</summary>
public sealed class TowerRewardTests : TowerTest
{
    [Fact]
    public void ARewardThatWasLeftWaitsInTheTower()
    {
        BuildFloor();
        LeaveResult("BackBtn");
        OverallActivityManager.Instance.RequestActivityOpenStateData(false);
        Game.App.RunUntilIdle();
        Assert.True(Towers.IsShowTowerRedPoint());
        Hand.Click("LostRewardObj");
        Game.App.RunUntilIdle();
        Hand.Click("GetBtn");
        Game.App.RunUntilIdle();
        // Loads the towers again, so that the dot is judged by newly loaded data and a claim that
        // did not last would show.
        Towers.Load();
        Game.App.RunUntilIdle();

        Assert.Equal((22, false), (Owned(GoodsType.Tower_Token), Towers.IsShowTowerRedPoint()));
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void OnlyWhatWaitsInAnOpenTowerHasADot(int openState, bool hasDot)
    {
        // Changes the loaded data in place. The red point is 1 in both cases, so openState alone
        // decides: 0 gives no dot, 1 gives one.
        var tower = Towers.Towers!.attribTowerDataList[0];
        (tower.redPoint, tower.openState) = (1, openState);
        Assert.Equal(hasDot, Towers.IsShowTowerRedPoint());
    }

    [Fact]
    public void ALongListOfWaitingRewardsLoadsItsEndAndIsClaimedAtOnce()
    {
        WinAndLeaveRewards(12);
        Assert.Equal(12, CountWaitingToTheEnd());

        // Opened anew, it knows only its first page.
        Game.Open(GameState.TowerLostRewardPanel);
        Game.App.RunUntilIdle();
        // Claiming all has to reach the rewards beyond the loaded page too. The panel closes once
        // nothing is left, which the last line checks.
        Hand.Click("GetAllBtnObj");
        Game.App.Run(1);
        Hand.Click("CommonRewardInfoPanel/Shade");
        Game.App.RunUntilIdle();
        Assert.False(UIManager.Instance.IsOpenPanel(GameState.TowerLostRewardPanel));
    }

    [Fact]
    public void AFloorThatHasPaidItsVideoTooLeavesNoGapInTheList()
    {
        KitSettings.Channel = "cnArm";
        WinAndLeaveRewards(12);
        // The first floor pays twice, once for GetBtn and once for the video. Only then does its
        // row go, which leaves 12 - 1 = 11.
        Hand.Click("GetBtn");
        CloseReward();
        Hand.Click("AdGetBtn");
        Hand.WatchVideo();
        CloseReward();

        Assert.Equal(11, CountWaitingToTheEnd());

        // Waits until the reward panel can be touched, and gives the list time to settle after it
        // closes, since the next click lands on that list.
        void CloseReward()
        {
            Game.App.RunUntil(() => Hand.Sight.CanTouch("CommonRewardInfoPanel/Shade"));
            Game.App.Run(1);
            Hand.Click("CommonRewardInfoPanel/Shade");
            Game.App.Run(1);
        }
    }

    [Fact]
    public void NoVideoStartsThatWouldOutlastTheRound()
    {
        KitSettings.Channel = "cnArm";
        BuildFloor();
        TakeReward();
        Hand.Click("LostRewardObj");
        Game.App.RunUntilIdle();
        // Leaves 30 seconds of the round. The click on the video button then has to end in a
        // dialog.
        TimeManager.Skip(Towers.LeftTime() - TimeSpan.FromSeconds(30));

        // The new day loads the towers anew.
        Game.App.Run(1);
        Game.App.RunUntilIdle();
        Hand.Click("AdGetBtn");

        Assert.Equal(GameState.CommonDialog, UIManager.Instance.GetCurrentState());
    }

    [Fact]
    public void RewardsThatWerePaidAtTheEndOfARoundAreShownOnce()
    {
        // The tokens must be owned before the round ends, as the clock then jumps to an hour past
        // its end.
        PlayerDataManager.Instance.AddGoods(GoodsType.Tower_Token, 200);
        Game.App.RunUntilIdle();
        TimeManager.Skip(Towers.LeftTime() + TimeSpan.FromHours(1));
        OverallActivityManager.Instance.RequestActivityOpenStateData(false);
        Game.App.RunUntilIdle();

        Towers.OpenSelectScreen();
        Game.App.RunUntilIdle();
        var rewards = UIManager.Instance.GetObjByGameState(GameState.CommonRewardInfoPanel)!.GetAllBelow<CommonRewardInfoItem>();
        Assert.Equal(3, rewards.Count);
        Hand.Click("CommonRewardInfoPanel/Shade");
        Hand.Click("TowerSelectPanel/BackBtn");
        // A second visit, after the rewards were closed and the screen was left, must not show
        // them again.
        Towers.OpenSelectScreen();
        Game.App.RunUntilIdle();
        Assert.False(UIManager.Instance.IsOpenPanel(GameState.CommonRewardInfoPanel));

        // The tower itself says that it is over.
        new TowerDebugOptions().UnlockTowers();
        Towers.Load();
        Game.App.RunUntilIdle();
        Assert.Equal(Texts.Get(TextId.ActivityEnded), Game.App.World.FindComponent<TowerSelectPanel>()!.Sky.Note.Text);
    }

    [Fact]
    public void TheOpenTowerAndItsListOfWaitingRewardsStartAgainInANewMonth()
    {
        SkipUntilOpen(TowerAttributeValue.KJ);
        Enter(TowerAttributeValue.KJ);
        Hand.Click("StartBtn");
        Game.App.RunUntilIdle();
        // Goes on without choosing a prop, which the attribute tower allows.
        Hand.Click("ContinueBtn");
        StartWithThree();
        new LevelHand(Game.App, Hand).FinishLevel();
        LeaveResult("BackBtn");
        Hand.Click("LostRewardObj");
        Game.App.RunUntilIdle();
        Assert.True(Hand.Sight.CanTouch("GetBtn"));
        // No month is longer than 31 days, so this always lands in a later one. The tower panel
        // stays open meanwhile and has to renew itself.
        TimeManager.Skip(TimeSpan.FromDays(31));
        Game.App.Run(20);

        Assert.False(Hand.Sight.CanTouch("GetBtn"));
        Assert.Equal(1, Towers.NextFloor?.towerId);
        Assert.NotEqual(Texts.Get(TextId.KitActivityEnded), Game.App.World.FindComponent<TowerMainPanel>()!.LeftTimeText.Text);
    }

    /// <summary>Wins floors of the Sky Tower, and opens the list of their rewards.</summary>
    private void WinAndLeaveRewards(int floors)
    {
        // The floors are reported for the current tower, and each of them costs a ticket, hence as
        // many tickets as floors.
        Towers.Current = TowerAttributeValue.Activity;
        PlayerDataManager.Instance.AddGoods(GoodsType.Tower_Ticket, floors);
        Game.App.RunUntilIdle();
        for (var floor = 1; floor <= floors; floor++) WinAndLeaveReward(floor);
        Game.Open(GameState.TowerLostRewardPanel);
        Game.App.RunUntilIdle();
    }

    /// <summary>
    /// Scrolls to the end of what is loaded, which makes the list fetch more, and returns how many
    /// rows it then knows. It needs an open TowerLostRewardListPanel.
    /// </summary>
    private int CountWaitingToTheEnd()
    {
        var panel = Game.App.World.FindComponent<TowerLostRewardListPanel>()!;
        panel.List.Offset = panel.List.MaxOffset;
        Game.App.Run(1);
        Game.App.RunUntilIdle();
        return ((IListRows)panel).Count;
    }
}
