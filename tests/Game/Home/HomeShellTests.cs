using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Activities.Invite;
using Brenvale.Game.Home;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Tests.Home;

public sealed class HomeShellTests : HomeTest
{
    private static readonly GameState[] Tabs = [GameState.WorldChoicePanel, GameState.MyWorld, GameState.ExplorePanel];

    [Fact]
    public void APlayerWhoHasFoundTheWayToTheCitiesNeedsNoGuideToThem()
    {
        GuideHelper.Instance.ForceFinishModule(GuideIdType.PageBack1, false);
        Assert.False(GuideHelper.Instance.IsGuideFinished(GuideIdType.PageBack1));
        Click("mainPageBtn");
        Click("firstWorldBtn");
        Assert.True(GuideHelper.Instance.IsGuideFinished(GuideIdType.PageBack1));
    }

    [Fact]
    public void TabsShowOneScreenAtATimeAndMarkIt()
    {
        Progression.Unlock(FunctionIdType.Explore);
        foreach (var (button, state) in new[] { ("mainPageBtn", Tabs[0]), ("ExploreBtn", Tabs[2]), ("MyWorldBtn", Tabs[1]) })
        {
            Click(button);

            Assert.Equal([state], Tabs.Where(Ui.IsOpenPanel));
            Assert.Equal(state == GameState.MyWorld, Ui.IsOpenPanel(GameState.FunctionEnterPanel));
            var marked = Assert.Single(Ui.GetObjByGameState(state)!.GetAllBelow<BottomTab>(), tab => tab.Mark.ActiveSelf);
            Assert.Equal(button, marked.Name);

            // The player sees there what is new.
            marked.ShowRedDot(isNeeded: true);
            Assert.False(marked.RedDot.Owner.ActiveSelf);
        }
    }

    [Fact]
    public void ActivitiesLeaveTheWorldsAndCitiesToNewcomers()
    {
        Assert.Equal([true, true], Allowed());
        Click("mainPageBtn");
        Assert.Equal([false, true], Allowed());
        Click("firstWorldBtn");
        Assert.Equal([false, true], Allowed());

        static IEnumerable<bool> Allowed() => new[] { 39, 40 }.Select(finished =>
        {
            Player.SetLevelCompleteCount(finished);
            return Player.CanShowActivityPanelAboutMainUi();
        });
    }

    [Fact]
    public void TheModelKeepsItsSizeInAWideWindowAfterAVisitElsewhere()
    {
        Game.App.Screen.Resize(1280, 720);
        Settle();
        var angle = Camera.Main!.FieldOfView;
        Click("dailyGachaBtnObj");
        while (Ui.IsOpenPanel(GameState.DailyGachaPanel))
        {
            Game.Hand.Key(Key.Back);
            Settle();
        }

        Assert.Equal(angle, Camera.Main!.FieldOfView, 0.01f);
    }

    [Fact]
    public void ExploreStaysClosedUntilItsConditionHolds()
    {
        Click("ExploreBtn");

        Assert.False(Ui.IsOpenPanel(GameState.ExplorePanel));
        Assert.Contains(Texts.Get(TextId.ExploreLocked), DialogText);
    }

    [Fact]
    public void TheClosedPetHomeCountsTheModelsThatOpenIt()
    {
        Click("petHomeBtnObj");
        Assert.Contains($"{Player.GetFirstWorldLevelFinishCount()}/31", DialogText);
    }

    [Fact]
    public void TheCollectionsTotalStaysTheSameWhenTheNextVersionsKitsAppear()
    {
        Release(0);
        var total = Player.MathfProgressData().AllCount;
        Release(1);
        Assert.Equal(total, Player.MathfProgressData().AllCount);

        void Release(int isOn)
        {
            App.Current.Get<Settings>().Set("GameReleaseSwitch_201_local", isOn);
            Game.Restart();
            Assert.Equal(isOn == 1, GameReleaseManager.Instance.GetCurVerGameRelease());
        }
    }

    [Fact]
    public void TheTopBarCountsUpToTheNewAmount()
    {
        var (bar, before) = (Panel<TopInfoUI>(GameState.MyWorld), Player.GetGoods(GoodsType.Coin));
        var seen = new HashSet<string>();

        Player.AddGoods(GoodsType.Coin, 5000);
        Game.App.RunUntil(() => seen.Add(bar.CoinNumText.Text) && bar.CoinNumText.Text == Texts.Number(before + 5000));

        Assert.True(seen.Count > 5);
        Own(GoodsType.Diamond, 77);
        Assert.Equal("77", bar.DiamondNumText.Text);
    }

    [Fact]
    public void CoinsThatFlyToTheTopBarCountWhenTheyHaveArrived()
    {
        var (bar, before) = (Panel<TopInfoUI>(GameState.MyWorld), Player.GetGoods(GoodsType.Coin));
        Player.AddGoods(GoodsType.Coin, 5000, isClaimedInCallback: true, callBack: _ => UIManager.Instance.GoodsArrived.Raise(new()
        {
            CommonAnimationTypes = [CommonAnimationType.Coin],
        }));
        Game.App.RunUntil(() => UIManager.Instance.IsOpenPanel(GameState.CommonAnimationDialog));
        Game.App.Run(CommonAnimation.Seconds / 2);
        Assert.Equal(Texts.Number(before), bar.CoinNumText.Text);

        Game.App.RunUntil(() => bar.CoinNumText.Text == Texts.Number(before + 5000));
        Assert.False(UIManager.Instance.IsOpenPanel(GameState.CommonAnimationDialog));
    }

    [Fact]
    public void RewardsFlyToTheirCounters()
    {
        var bar = Panel<TopInfoUI>(GameState.MyWorld);
        var flight = new UIManager.ShowAnimationData
        {
            CommonAnimationTypes = [CommonAnimationType.Coin, CommonAnimationType.Diamond, CommonAnimationType.Prop],
        };

        UIManager.Instance.GoodsArrived.Raise(flight);

        Assert.Equal([bar.GetCoinPos(), bar.GetDiamondPos(), bar.GetPlayerIconPos()], flight.EndPos);
    }

    [Fact]
    public void TheSettingsOverlayTakesThePlaceOfTheEntrancesAndEndsTheTutorial()
    {
        Settle(3.5f);
        var hand = Panel<MyWorldTutorialHand>(GameState.MyWorld).TutorialHand;
        Assert.True(hand.IsActive);

        Click("totuorialButton", "FunctionSwitch");
        Assert.False(Ui.IsOpenPanel(GameState.FunctionEnterPanel));
        Assert.False(PlayerWorldManager.Instance.IsAutoRotation());
        Click("HelpBtn");
        Settle(6);
        Click("OkBtn", "backButton");
        Settle(3.5f);

        Assert.True(Ui.IsOpenPanel(GameState.FunctionEnterPanel));
        Assert.False(hand.IsActive);
    }

    [Fact]
    public void TheTutorialHandDoesNotPointAtSettingsThatThePlayerHasOpened()
    {
        Click("totuorialButton", "backButton");
        Settle(3.5f);
        Assert.False(Panel<MyWorldTutorialHand>(GameState.MyWorld).TutorialHand.IsActive);
    }

    [Fact]
    public void TheTutorialHandGivesWayToPopUps()
    {
        Settle(3.5f);
        var hand = Panel<MyWorldTutorialHand>(GameState.MyWorld).TutorialHand;
        Assert.True(hand.IsActive);

        Ui.ShowUI(GameState.LimitedPurchasePopPanel, UIGroup.SECOND);
        Assert.False(hand.IsActive);
    }

    [Fact]
    public void TheTutorialHandComesOnceADay()
    {
        Settle(3.5f);
        var tutorial = Panel<MyWorldTutorialHand>(GameState.MyWorld);
        tutorial.TutorialHand.SetActive(false);
        Assert.False(IsShownAgain());
        TimeManager.Skip(TimeSpan.FromDays(1));
        Assert.True(IsShownAgain());

        bool IsShownAgain()
        {
            tutorial.Check();
            Settle(3.5f);
            return tutorial.TutorialHand.IsActive;
        }
    }

    [Fact]
    public void EntrancesComeOneByOneAndEachIsMarkedOnce()
    {
        var before = ShowEntrances(models: 9);
        for (var models = 10; models <= 30; models++)
        {
            var (shown, marked) = (ShowEntrances(models), MarkedEntrances);
            Assert.True(shown.Except(before).Count() <= 1, $"After {models} models: {string.Join(", ", shown.Except(before))}");
            Assert.Equal(shown.Except(before), marked);
            before = shown;
        }

        Assert.True(before.Count > 6);
    }

    [Fact]
    public void AnyNumberOfEntrancesStaysInOneColumn()
    {
        var column = Panel<FunctionEnterPanel>(GameState.FunctionEnterPanel);
        var entrances = Enumerable.Range(0, 20)
            .Select(_ => Resources.Load<SceneObject>("prefab/Parts/Entrance")!.Copy(column.Content.Owner))
            .Select(entrance => entrance.Add<SwitchedEntrance>()).ToList();
        entrances[1].IsOpen = false;

        HomeEntrances.Instance.GiftsChanged.Raise();
        Settle();

        var places = entrances.Where(entrance => entrance.Owner.IsActive).Select(entrance => entrance.Owner.LocalPosition).ToList();
        Assert.Equal(19, places.Count);
        Assert.All(places.Zip(places.Skip(1)), pair => Assert.Equal(new Vector3(0, 114, 0), pair.First - pair.Second));
        Assert.InRange(column.ActivitiesGiftBag.Height, 500, column.Room.Height);

        for (var page = 0; page < 5 && (column.MoreArrow.LocalAngles.Z is < 0 or > 180); page++) Click("Room/MoreBtn");
        Assert.Equal(column.Content.Height - column.ActivitiesGiftBag.Height, column.Content.AnchoredPosition.Y, 1f);
        Click("Room/MoreBtn");
        Assert.True(Game.Hand.Sight.CanTouch("DailyTaskEnter"));
    }

    [Fact]
    public void TheCityListMakesRoomForItsEntrancesOnlyWhileItHasSome()
    {
        OpenCityList();
        var row = Panel<MainPanelActivityEnter>(GameState.MainUI);
        foreach (var entrance in row.Owner.Children.ToList()) entrance.Destroy();
        Settle();
        var fullHeight = row.Cities.Height;
        Assert.False(row.Shelf.ActiveSelf);

        Resources.Load<SceneObject>("prefab/Parts/Entrance")!.Copy(row.Owner);
        Settle();

        Assert.Equal(fullHeight - row.Shelf.Rect!.Height, row.Cities.Height, 0.1f);
    }

    [Fact]
    public void LeavingMyWorldEarlyDoesNotBlockPopUpsForGood()
    {
        InviteManager.Instance.IsShowInvitePanel = true;
        Panel<MyWorldPanel>(GameState.MyWorld).OpenInvitePanel();

        Click("mainPageBtn");

        Assert.False(InviteManager.Instance.IsShowInvitePanel);
    }

    [Fact]
    public void TheDaysGoodsAreFetchedWhenThePlayerTurnsBackToTheGame()
    {
        PlayerKeys.DailySync.Value = "";
        Game.App.SetPaused(true);
        Assert.Equal("", PlayerKeys.DailySync.Value);
        Game.App.SetPaused(false);
        Assert.NotEqual("", PlayerKeys.DailySync.Value);
    }

    [Fact]
    public void AnEntranceThatWasOpenedIsNotMarkedAsNew()
    {
        var before = ShowEntrances(models: 9);
        var added = ShowEntrances(models: 30).Except(before).ToList();
        var opened = added.Except(MarkedEntrances).First();
        Shown().First(entrance => entrance.Name == opened).Get<Button>()!.Click();
        Settle();
        foreach (var _ in added)
        {
            ShowEntrances(models: 30);
            Assert.DoesNotContain(opened, MarkedEntrances);
        }
    }

    private static List<string> MarkedEntrances =>
        [.. Shown().Where(entrance => entrance.FindDeep("NewTag") != null).Select(entrance => entrance.Name)];

    private static IEnumerable<SceneObject> Shown() => Panel<FunctionEnterPanel>(GameState.FunctionEnterPanel).Owner
        .GetAllBelow<ActivityEnterBase>().Select(entrance => entrance.Owner);

    private List<string> ShowEntrances(int models)
    {
        Player.FinishLevelNum = models;
        Ui.HideAllUI();
        Ui.ShowUI(GameState.MyWorld);
        Settle(1.5f);
        return [.. Shown().Select(entrance => entrance.Name)];
    }

    private sealed class SwitchedEntrance : ActivityEnterBase
    {
        public bool IsOpen = true;

        public override bool IsShow()
        {
            Owner.SetActive(IsOpen);
            return IsOpen;
        }
    }
}
