/*
 * Tests the bar that gathers the running activities under tabs: how it is entered and left, which
 * tab is chosen, and what happens when rounds end, the server is away or its records can't be
 * read. A round of LimitedCollect is started before each test. Tests then click through the
 * panels, call Hub directly or skip the clock, and let the game settle before they look, since
 * panels and tabs change over several frames. Tests that need more tabs first unlock a function or
 * raise the count of completed levels.
 */
using System.Text.Json;
using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.LimitedCollect;
using Brenvale.Game.Activities.Workshop;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

public sealed class ActivityHubTests : ActivityTest
{
    public ActivityHubTests() => StartRound(ActivityOpenStateType.LimitedCollect);

    private static LimitedCollectManager Collection => LimitedCollectManager.Instance;

    /// <summary>
    /// Looks the tabs up in the open panel at each use, so the bar must be open. A list that was
    /// kept may hold tabs from before a change.
    /// </summary>
    private static List<ActivityTab> Tabs =>
        Panel<OverallActivityBar>(GameState.OverallActivtyBar).ToggleRoot.Owner.GetAllBelow<ActivityTab>();

    [Fact]
    public void TheEntranceOpensTheBarAndItsBackButtonLeadsHome()
    {
        Click("OverallActivityEnter");
        Assert.Equal(GameState.OverallActivtyBar, Ui.GetCurrentState());
        Assert.False(Ui.IsOpenPanel(GameState.MyWorld));

        Click("Close");
        Assert.True(Ui.IsOpenPanel(GameState.MyWorld));
        Assert.False(Ui.IsOpenPanel(GameState.OverallActivtyBar));
    }

    [Fact]
    public void TheCityListHasAnEntranceTooAndGetsThePlayerBack()
    {
        // The city list shows the entrance from this number of completed levels on.
        Player.SetLevelCompleteCount(PlayerDataManager.Show_Activity_Need_Level_Num);
        OpenCityList();
        Click("OverallActivityEnter");
        Assert.False(Ui.IsOpenPanel(GameState.MainUI));

        Click("Close");

        Assert.True(Ui.IsOpenPanel(GameState.MainUI));
    }

    [Theory]
    [InlineData(GameState.MainUI)]
    [InlineData(GameState.MyWorld)]
    public void WithNothingToGoBackToTheBarLeadsToTheMainPage(GameState page)
    {
        Ui.MainPage = page;
        // Nothing is open when the bar comes, so Close has no earlier page to return to and must
        // choose the main page. Exactly one of the two pages may then be open.
        Ui.HideAllUI();
        OpenCollection();
        Click("Close");
        GameState[] pages = [GameState.MainUI, GameState.MyWorld];
        Assert.Equal(page, Assert.Single(pages, Ui.IsOpenPanel));
    }

    [Fact]
    public void AnEndDuringAGuideLeavesTheOtherTabsUsable()
    {
        OpenCollection();
        // The guide is still marked as running when the player is sent home. If that mark
        // outlasted the visit, it could block the Close button of the next one.
        Hub.ChangeIsGuideState(true);
        ActivityDialogs.GoHome();
        Settle();
        OpenCollection();
        Click("Close");
        Assert.False(Ui.IsOpenPanel(GameState.OverallActivtyBar));
    }

    [Fact]
    public void TheTabThatThePlayerHasChosenStaysWhateverHappensToTheOthers()
    {
        // So many completed levels let several activities run. The test needs two at least: it
        // chooses the second and ends the first.
        Player.FirstWorldLevelCompleteCount = 1000;
        var running = Hub.RunningActivities(false);
        Open(running[0].Kind);
        Game.Hand.Click(Tabs[1].Owner);
        Settle();
        Action[] changes =
        [
            Hub.RefreshOverallActivity,
            () => ((CalendarActivity)running[0]).UpdateActivityOpenState((int)ActivityOpenStateEnum.Ended),
            () => LanguageManager.Instance.ChooseLanguage(LanguageType.German),
            Hub.RefreshOverallActivity,
        ];
        // The changes build on each other: the last refresh runs with one activity ended and
        // another language. After each of them the second activity must still be chosen, with a
        // single tab marked.
        foreach (var change in changes)
        {
            change();
            Settle(1.5f);
            Assert.Equal(running[1].Kind, Hub.CurrentActivityType);
            Assert.Single(Tabs, tab => tab.Mark.IsActive);
        }
    }

    [Fact]
    public void TheNextRoundComesByItselfAlsoWhenTheServerWasAwayAtTheChange()
    {
        List<RemoteCallBackState> answers = [];
        Hub.StatesAnswered.Add(answers.Add);
        var server = Game.App.Get<LocalServer>();
        server.Stop();
        // The round ends while the server is stopped, so the questions about the next one go
        // unanswered.
        SkipTo(Collection.EndDate.AddMinutes(1));
        Settle(40);

        // It is asked again and again, but not all the time.
        Assert.InRange(answers.Count, 2, 8);
        // The hub must remember that its states are old, or it would stop asking before the server
        // is back.
        Assert.True(Hub.AreStatesOutdated);

        server.Start();
        Settle(20);
        // The last answer counts here; the failed ones from before stay in the list.
        Assert.Equal((RemoteCallBackState.SUCCESS, false), (answers[^1], Hub.AreStatesOutdated));
    }

    [Fact]
    public void AFinishedActivityIsCoveredAndLeadsToItsKitAndBack()
    {
        // Marks the round as finished before the bar opens. The cover then has to keep the button
        // for the rewards from being touched.
        Collection.GetActivityOpenStateData()!.isFinish = 1;
        OpenCollection();
        Assert.False(Game.Hand.Sight.CanTouch("ReceiveAllBtn"));

        Click("SeeDetailsBtn");
        Assert.True(Ui.IsOpenPanel(GameState.KitInfoPanel));
        Assert.Equal(Collection.GetLevelKitId(), (int)Player.CurrentKit);

        Game.Hand.Click(Panel<BackButton>(GameState.KitInfoPanel).Owner);
        Settle();
        Assert.True(Ui.IsOpenPanel(GameState.OverallActivtyBar));
    }

    [Fact]
    public void APanelInsideATabComesOnlyForTheSelectedActivity()
    {
        const GameState state = GameState.InviteInfoPanel;
        var path = PanelTable.Of(state)!.Template;
        OpenCollection();

        // LimitedCollect is the selected tab, so a panel for Troy is refused with null and the
        // same call for the selected one succeeds.
        Assert.Null(Ui.ShowUiAboveActivity(state, OverallActivityType.Troy, path));
        var panel = Ui.ShowUiAboveActivity(state, OverallActivityType.LimitedCollect, path);
        Settle();
        Assert.True(panel!.IsActive);

        Ui.HideUiFromActivity(state);
        Settle();
        // The variable still refers to the panel that was active above. It equals null now because
        // the type's own comparison treats a destroyed object as null, so Assert.Null wouldn't do
        // here.
        Assert.True(panel == null);
    }

    [Fact]
    public void TheLotteryTriesAreKeptForTheDay()
    {
        var tries = ActivityManager.Instance;
        tries.Init();

        tries.AddLotteryTimes(-1);
        // The second Init reads the count again, so the used try must have been stored and not
        // just kept in memory.
        tries.Init();

        Assert.Equal(2, tries.GetLeftLotteryTimes());
    }

    [Fact]
    public void NewsWhileTheBarOpensLeavesTheWantedTab()
    {
        Unlock(FunctionIdType.WorkShop);
        var wanted = Hub.RunningActivities(false)[^1].Kind;
        // The wanted tab must not be the first, or a bar that falls back to the first tab would
        // pass unnoticed.
        Assert.NotEqual(wanted, Hub.RunningActivities(false)[0].Kind);

        Hub.OpenOverallActivityUI(wanted);
        // After a single frame the bar is still opening, which is the moment when the news could
        // replace the wanted tab.
        Game.App.Frames(1);
        WorkShopManager.Instance.Changed.Raise();
        Settle();
        Assert.Equal(wanted, Hub.GetCurrActivityType());
    }

    [Fact]
    public void ATabThatWasLeftCanBeChosenAgain()
    {
        Unlock(FunctionIdType.WorkShop);
        OpenCollection();
        // The list is read once on purpose: the same tab objects must go on working after they
        // were left.
        var tabs = Tabs;
        foreach (var tab in new[] { tabs[0], tabs[1], tabs[0] })
        {
            // The first tab may be chosen already when the bar opens, so it is clicked just when
            // its mark is off.
            if (!tab.Mark.IsActive) Game.Hand.Click(tab.Owner);
            Settle(1.5f);
            Assert.Equal(tab.Activity.Kind, Hub.GetCurrActivityType());
        }
    }

    [Fact]
    public void TheChosenTabStaysInSightWhenAnotherActivityEnds()
    {
        Player.FirstWorldLevelCompleteCount = 1000;
        var running = Hub.RunningActivities(false);
        // With ten tabs or more the strip is longer than the screen, so the chosen tab could slide
        // out of sight.
        Assert.True(running.Count > 9);
        // A tab from the middle has neighbours on both sides; when the first one ends, those after
        // it move up.
        Open(running[running.Count / 2].Kind);
        var strip = Panel<OverallActivityBar>(GameState.OverallActivtyBar).ToggleRoot;
        ((CalendarActivity)running[0]).UpdateActivityOpenState((int)ActivityOpenStateEnum.Ended);
        Settle(1.5f);

        var tab = Tabs.Single(tab => tab.Mark.IsActive);
        Assert.True(strip.Rect!.ScreenArea.Contains(tab.Rect!.ScreenArea.Centre));
    }

    [Fact]
    public void TheBarSelectsARunningTabWhenTheWantedOneDoesNotRun()
    {
        Hub.OpenOverallActivityUI(OverallActivityType.Troy);
        Settle();

        Assert.False(Hub.GetKitActivityIsOverAllActivated(Hub.CurrentActivityType));
    }

    [Fact]
    public void ARoundGoesOnDayByDayWhileItsNextEditionIsNotReady()
    {
        Unlock(FunctionIdType.WorkShop);
        StartRound(ActivityOpenStateType.WorkShop);
        var workshop = WorkShopManager.Instance;
        SkipTo(workshop.EndDate.AddDays(2).AddHours(1));
        Assert.False(workshop.IsActivated());

        // The 0 says that no new edition is ready, and this alone turns the ended round into a
        // running one.
        Game.App.Get<Settings>().Set(CloudDataKey.IsHaveNewWorkShop, 0);
        Assert.True(workshop.IsActivated());
        // The clock stands 49 hours after the old end and the round now lasts until 96 hours after
        // it. That leaves 47 hours, less the moments that the test has taken.
        Assert.InRange(workshop.LeftTime().TotalHours, 46, 47);
    }

    [Fact]
    public void TheEndReminderComesOnceADayInTheLastDays()
    {
        // The reminder begins four days before the end. One hour before that limit it must stay
        // away, and one hour after it must come.
        SkipTo(Collection.EndDate.AddDays(-4).AddHours(-1));
        OpenCollection();
        Assert.False(Ui.IsOpenPanel(GameState.ActivityCountdownPanel));

        SkipTo(Collection.EndDate.AddDays(-4).AddHours(1));
        OpenCollection();
        Assert.True(Ui.IsOpenPanel(GameState.ActivityCountdownPanel));

        Click("ActivityCountdownPanel/CloseBtn");
        // The bar is opened again on the same day, so the reminder that was just closed must not
        // return.
        OpenCollection();
        Assert.False(Ui.IsOpenPanel(GameState.ActivityCountdownPanel));
    }

    [Fact]
    public void AnUnreadableRecordLosesOnlyItsActivity()
    {
        // The first record has a text where a number belongs and fails. The second one is still
        // applied: its state 3 is stored for edition 4, although its end time of 7 leaves the
        // round without an end date and counted as over.
        const string reply = """[{"activityType":12,"openState":"x"},{"activityType":15,"activityId":4,"openState":3,"endTime":7}]""";

        Hub.ApplyOpenStates(JsonSerializer.Deserialize<List<JsonElement>>(reply)!);

        Game.App.ExpectError("The activity record failed");
        Assert.True(Collection.IsEnd());
        Assert.Null(Collection.End);
        Assert.Equal(3, Hub.GetActivityLocalOpenState(ActivityOpenStateType.LimitedCollect, 4));
    }

    /// <summary>
    /// None of these kinds has a picture bundle, so the lookup has to answer null instead of
    /// failing.
    /// </summary>
    [Theory]
    [InlineData(GoodsSubType.Furntinue_Draw)]
    [InlineData(GoodsSubType.PersonalCardBg)]
    [InlineData(GoodsSubType.Home_Decorate)]
    [InlineData(GoodsSubType.SmallHouse_Draw)]
    public void GoodsWithoutARecordLoadNoPicture(GoodsSubType kind) => Assert.Null(GoodsPictures.BundleOf(GoodsType.Coin, kind));

    [Fact]
    public void TheRewardDialogGathersBoxesInOneLastCellAndCallsBack()
    {
        var isClosed = false;
        // The three boxes stand at the first, third and fourth place of the list. They must become
        // one cell with ×3 that comes after the ×50 of the coins.
        CommonRewardInfoData box = new(CommonRewardInfoType.Box, 1, 1), coins = new(CommonRewardInfoType.Goods, (int)GoodsType.Coin, 50);
        Ui.ShowUIWithInputData(GameState.CommonRewardInfoPanel, UIGroup.SECOND, new CommonRewardInfoParam
        {
            CommonRewardInfoDatas = [box, coins, box, box],
            CommonRewardCallBack = _ => isClosed = true,
        });
        Settle();

        var cells = Ui.GetObjByGameState(GameState.CommonRewardInfoPanel)!.GetAllBelow<CommonRewardInfoItem>();
        Assert.Equal(["×50", "×3"], cells.Select(cell => cell.RewardNumText.Text));
        // A touch on the shade beside the dialog closes it, and closing runs the callback.
        Click("CommonRewardInfoPanel/Shade");
        Assert.True(isClosed);
    }
}
