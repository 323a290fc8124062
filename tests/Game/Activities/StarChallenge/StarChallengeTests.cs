/*
 * Checks the star challenge's page while all goes well: the day's time, the red dot, tasks for
 * videos, floors and their models, packs and the gift for VIP players. The base class starts a
 * round, Open shows the tab, and the tests then click or raise the events that the page listens
 * to. BuildUntilSecondsAreLeft uses up time without playing a level. Replies arrive later than the
 * calls that ask for them, so Settle stands before the results are read.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.StarChallenge;
using Brenvale.Game.Ads;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>The star challenge's page: its floors, tasks and offers.</summary>
public sealed class StarChallengeTests : StarChallengeTest
{
    [Fact]
    public void ATabThatIsLeftOpenOverMidnightHasTheNewDaysTime()
    {
        Open();
        // Of the 240 seconds 233 are used, so the full time after midnight can only come from the
        // new day. The tab is not opened again in between.
        BuildUntilSecondsAreLeft(7);
        Assert.Equal(7, Challenge.GetTodayLeftTime());

        SkipTo(TimeManager.Now.AddDays(1));
        Assert.Equal(DayTime, Challenge.GetTodayLeftTime());
    }

    [Fact]
    public void TheEntranceHasADotUntilSomeOfTheDaysTimeIsUsed()
    {
        Open();
        // The reward for the login is taken first. A waiting prize would be a reason of its own
        // for the dot, and now only the unused time is left as one.
        Challenge.RequestTaskReward((int)ChallengeStarTaskType.Login, _ => { });
        Settle();
        Assert.Equal((true, false), (Challenge.IsShowRedPoint(), Challenge.IsPrizeWaiting));
        BuildUntilSecondsAreLeft(7);
        Assert.False(Challenge.IsShowRedPoint());
    }

    [Theory]
    [InlineData(100, GameState.AdPropsUsePanel)]
    [InlineData(50, GameState.CommonDialog)]
    public void NoVideoBeginsThatTheChallengeCouldNotPayAnyMore(int secondsLeft, GameState opened)
    {
        Open();
        // The end of the round is the measure: 100 seconds before it the video still begins, 50
        // seconds before it a dialog opens instead.
        SkipTo(Challenge.EndDate.AddSeconds(-secondsLeft));
        Ui.ShowUI(GameState.ChallengeStarWatchAdDialog, UIGroup.SECOND);
        Click("YesBtn");
        Assert.Equal(opened, Ui.GetCurrentState());
    }

    [Theory]
    [InlineData(WatchVideoRewardType.StoreAd_GetBag, 1)]
    [InlineData(WatchVideoRewardType.GachaOne, 0)]
    [InlineData(WatchVideoRewardType.Ad_ChallengeStar_Enter, 0)]
    public void VideosForDrawsAndForTheChallengeItselfCountForNoTask(WatchVideoRewardType kind, int counted)
    {
        // The button is created on its own, without a panel, and gets its kind before the click
        // because the kind decides whether the video counts for the task.
        var button = new SceneObject("Video").Add<WatchVideoBtn>();
        button.RewardType = kind;
        button.OnClickWatchVideo();
        Game.Hand.WatchVideo();
        Settle(4);

        List<StarChallengeDayTask> tasks = [];
        // The callback replaces the list when the reply comes. Until Settle has run, the list is
        // empty and Find would return null.
        Challenge.RequestTaskList(reply => tasks = reply.Data!.starChallengeDayTask);
        Settle();
        Assert.Equal(counted, tasks.Find(task => task.taskType == ChallengeStarTaskType.LookAd)!.num);
    }

    [Fact]
    public void TheLastStarOfAFloorBringsItsModelWhichLeadsBackToTheTab()
    {
        // The first floor has four stars and each takes one card, so the fourth click opens the
        // reward and leaves no card over.
        Own(GoodsType.ChallengeStarLightUpCard, 4);
        Open();
        for (var star = 1; star <= 4; star++)
        {
            Click("CardBtn");
            // The star needs time to open, and the next click has to wait for that.
            Settle(4);
        }

        Assert.True(Ui.IsOpenPanel(GameState.CommonLevelRewardPanel));
        Click("InLevelBtn");
        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.BattleUI));
        Settle(2);
        Click("CloseBattleBtn");
        Settle(4);
        Assert.True(Ui.IsOpenPanel(GameState.OverallActivtyBar) && Player.GetIsUnlocked(PuzzleName.PlanetariumHillDome));

        // With no cards left, the same button leads to the shop, whose pack brings 5.
        Click("CardBtn");
        Assert.True(Ui.IsOpenPanel(GameState.ChallengeStarCardVolumePanel));
        Click("BuyBtn", "ConfirmBtn", "YesBtnObj");
        Settle(2);
        Assert.Equal(5, Player.GetGoods(GoodsType.ChallengeStarLightUpCard));
    }

    [Fact]
    public void TheArrowsEndWithTheLastFloorAndATakenModelLeadsToTheOpenFloor()
    {
        Open();
        var floors = Panel<StarFloors>(GameState.OverallActivtyBar);
        Assert.Equal((false, true), (floors.LeftBtn.ActiveSelf, floors.RightBtn.ActiveSelf));
        // Counting starts at 1 because the first floor is already shown: with 3 floors there are 2
        // clicks, and then only the left arrow remains.
        for (var floor = 1; floor < Challenge.Board!.starFloorList.Count; floor++) Click("RightBtn");
        Assert.Equal((true, false), (floors.LeftBtn.ActiveSelf, floors.RightBtn.ActiveSelf));

        Player.LevelRewardClosed.Raise(0);
        Settle();
        Assert.True(floors.ShowsOpenFloor);
    }

    [Fact]
    public void TheTimeAndCardsOfAPackFlyToTheirOwnCounters()
    {
        const int PackWithBoth = 214;
        Open();
        var page = Panel<ChallengeStarMainPanel>(GameState.OverallActivtyBar);
        Challenge.PackReceived.Raise(new() { playerHierarchyId = PackWithBoth });
        // The icons are handed over with the card first, but the time is expected first, so the
        // result shows the order of the flights and not that of the arguments.
        Assert.Equal([page.TimeIcon, page.CardIcon], FlightTargets.Follow(Game.App, [page.CardIcon, page.TimeIcon]));
    }

    [Fact]
    public void TheBoughtKitEndsTheChallengeAndItsQuestions()
    {
        Open();
        Click("KitBtn", "BuyBtn", "ConfirmBtn", "YesBtnObj", "CloseBtn");
        Settle(2);
        Assert.True(Challenge.IsFinished() && Game.Hand.Sight.CanTouch("SeeDetailsBtn"));
        // The finished challenge must have stopped asking the server, so no request may still be
        // running.
        Assert.False(Game.App.Get<Web>().IsBusy);
        Assert.False(Challenge.IsShowRedPoint());
    }

    [Fact]
    public void EachRoundGreetsVipPlayersWithItsGift()
    {
        // The month card is bought before the first round is opened, since the gift is meant for
        // those who already have it.
        PayMgr.Instance.BuyProduct(PayProductEnum.MonthCard_Id, PurchaseEnterType.None, false, true);
        Settle();
        Click("ConfirmBtn");
        Click("YesBtnObj");
        for (var round = 0; round < 2; round++)
        {
            Open();
            Click("GetVipBtn");
            // Opened again within the same round, the page must not show the gift's panel any
            // more. The next round brings it back, or the click on GetVipBtn would find nothing in
            // the second pass.
            Open();
            Assert.False(Ui.IsOpenPanel(GameState.PuzzleModelVipPanel));
            StartRound(ActivityOpenStateType.ChallengeStar);
        }
    }

    private void BuildUntilSecondsAreLeft(int seconds)
    {
        // The order is that of a real level: it starts, its clock is set to what remains, and
        // quitting sends that to be booked. Settle waits for the reply, so callers can read the
        // new time at once.
        Challenge.OnLevelStarted();
        Challenge.SetChallengeTime(seconds);
        Challenge.UpdateChallengeLevelRequest(ChallengeStarCloseType.Quit, _ => { });
        Settle();
    }
}
