/*
 * Checks the frame around the home screens: the tabs, the top bar with its counters, the settings
 * overlay, the tutorial hand and the turning model. The tests start in my world, click through the
 * helpers of HomeTest and read the panels or the managers behind them. Several depend on time, so
 * the length of a Settle call is part of what they check.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Activities.Invite;
using Brenvale.Game.Home;
using Brenvale.Game.Progress;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Tests.Home;

/// <summary>
/// The player starts in my world, so tests about other tabs have to click their way there first.
/// </summary>
public sealed class HomeShellTests : HomeTest
{
    /// <summary>
    /// The tests below rely on this order when they pair tabs with buttons by index.
    /// </summary>
    private static readonly GameState[] Tabs = [GameState.WorldChoicePanel, GameState.MyWorld, GameState.ExplorePanel];

    [Fact]
    public void APlayerWhoHasFoundTheWayToTheCitiesNeedsNoGuideToThem()
    {
        // Passing false sets the guide back to unfinished, which the next line confirms.
        GuideHelper.Instance.ForceFinishModule(GuideIdType.PageBack1, false);
        Assert.False(GuideHelper.Instance.IsGuideFinished(GuideIdType.PageBack1));
        Click("mainPageBtn");
        Click("firstWorldBtn");
        Assert.True(GuideHelper.Instance.IsGuideFinished(GuideIdType.PageBack1));
    }

    [Fact]
    public void TabsShowOneScreenAtATimeAndMarkIt()
    {
        // While it is locked, ExploreBtn opens a dialog instead of the screen.
        Progression.Unlock(FunctionIdType.Explore);
        // My world comes last because the player is already there; clicked first, it would show no
        // change.
        foreach (var (button, state) in new[] { ("mainPageBtn", Tabs[0]), ("ExploreBtn", Tabs[2]), ("MyWorldBtn", Tabs[1]) })
        {
            Click(button);

            Assert.Equal([state], Tabs.Where(Ui.IsOpenPanel));
            Assert.Equal(state == GameState.MyWorld, Ui.IsOpenPanel(GameState.FunctionEnterPanel));
            // Single fails for no marked tab as well as for two.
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

        // Tries both sides of the limit: 39 finished levels are too few on the world choice and
        // the city list, while 40 are enough everywhere. Select is lazy, so each count is set
        // right before its own question.
        static IEnumerable<bool> Allowed() => new[] { 39, 40 }.Select(finished =>
        {
            Player.SetLevelCompleteCount(finished);
            return Player.CanShowActivityPanelAboutMainUi();
        });
    }

    [Fact]
    public void TheModelKeepsItsSizeInAWideWindowAfterAVisitElsewhere()
    {
        // The window is widened before the angle is read, so both readings belong to the same
        // shape.
        Game.App.Screen.Resize(1280, 720);
        Settle();
        var angle = Camera.Main!.FieldOfView;
        Click("dailyGachaBtnObj");
        // Other panels may lie on top and take the key first, so Back is pressed until the panel
        // is gone.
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
        // Read with the release switched off; the same total must come out with it on.
        var total = Player.MathfProgressData().AllCount;
        Release(1);
        Assert.Equal(total, Player.MathfProgressData().AllCount);

        void Release(int isOn)
        {
            // The setting is written before the restart, and the check after it makes sure that
            // the game has taken it up.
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
        // Add returns true only for a text not seen before, so the run collects each text in
        // passing and stops when the final amount first appears.
        Game.App.RunUntil(() => seen.Add(bar.CoinNumText.Text) && bar.CoinNumText.Text == Texts.Number(before + 5000));

        // A counter that jumped straight to the amount would have shown two texts at most.
        Assert.True(seen.Count > 5);
        Own(GoodsType.Diamond, 77);
        Assert.Equal("77", bar.DiamondNumText.Text);
    }

    [Fact]
    public void CoinsThatFlyToTheTopBarCountWhenTheyHaveArrived()
    {
        var (bar, before) = (Panel<TopInfoUI>(GameState.MyWorld), Player.GetGoods(GoodsType.Coin));
        // The amount is left to the callback, which raises GoodsArrived and so starts the flight;
        // until the coins land the bar has to keep the old number.
        Player.AddGoods(GoodsType.Coin, 5000, isClaimedInCallback: true, callBack: _ => UIManager.Instance.GoodsArrived.Raise(new()
        {
            CommonAnimationTypes = [CommonAnimationType.Coin],
        }));
        Game.App.RunUntil(() => UIManager.Instance.IsOpenPanel(GameState.CommonAnimationDialog));
        // Stops halfway through the flight, when the coins are still on their way.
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

        // The handlers fill EndPos while the event is raised, in the order of the animation types;
        // the prop goes to the player's icon.
        Assert.Equal([bar.GetCoinPos(), bar.GetDiamondPos(), bar.GetPlayerIconPos()], flight.EndPos);
    }

    [Fact]
    public void TheSettingsOverlayTakesThePlaceOfTheEntrancesAndEndsTheTutorial()
    {
        // The hand appears only after a few seconds without a tap, so a shorter wait would find it
        // inactive.
        Settle(3.5f);
        var hand = Panel<MyWorldTutorialHand>(GameState.MyWorld).TutorialHand;
        Assert.True(hand.IsActive);

        // Opens the overlay and turns the automatic rotation off; the second click on the switch
        // turns it on again.
        Click("totuorialButton", "FunctionSwitch");
        Assert.False(Ui.IsOpenPanel(GameState.FunctionEnterPanel));
        Assert.False(PlayerWorldManager.Instance.IsAutoRotation());
        Click("FunctionSwitch");
        Assert.True(PlayerWorldManager.Instance.IsAutoRotation());
        Click("HelpBtn");
        Settle(6);
        Click("OkBtn", "backButton");
        // Waits as long as at the start, so a hand that was still due would have come back by now.
        Settle(3.5f);

        Assert.True(Ui.IsOpenPanel(GameState.FunctionEnterPanel));
        Assert.False(hand.IsActive);
    }

    [Fact]
    public void AfterADragTheModelTurnsByItselfAgainUnlessThePlayerHasSwitchedThatOff()
    {
        const int SecondsToIdle = 4;
        var camera = Game.App.World.FindComponent<SLCameraControl>()!;
        // The order matters: closing the rotation stays in force, so the round with it on has to
        // come first.
        foreach (var isOn in new[] { true, false })
        {
            if (!isOn) PlayerWorldManager.Instance.CloseAutoRotationWorld();
            Game.Hand.Drag(new Vector2(200, 500), new Vector2(260, 500), 0.2f);
            Settle(SecondsToIdle);
            // Read only after the idle time, so the turn caused by the drag itself is not counted.
            var yaw = camera.Yaw;
            Settle(1);
            Assert.Equal(isOn, camera.Yaw != yaw);
        }
    }

    /// <summary>The second world has sent the player to the world choice, whose bar leads on.</summary>
    [Fact]
    public void TheGuideToTheFreeDrawLeadsHomeFromTheWorldChoice()
    {
        (Player.IsBottomUiFromGuide, Player.CurrentGuideIdType) = (true, GuideIdType.DailyGacha);
        // The guide's state is set just before this click, so the world choice finds it when it
        // opens.
        Click("mainPageBtn");
        Settle();
        Click("myHighLightObj");
        Assert.True(Ui.IsOpenPanel(GameState.MyWorld));
    }

    [Fact]
    public void TheTutorialHandDoesNotPointAtSettingsThatThePlayerHasOpened()
    {
        // The overlay is opened and left before the hand is due, so it must not appear at all.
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
        // No Settle comes before this check: the hand has to go as soon as the pop-up is shown.
        Assert.False(hand.IsActive);
    }

    [Fact]
    public void TheTutorialHandComesOnceADay()
    {
        Settle(3.5f);
        var tutorial = Panel<MyWorldTutorialHand>(GameState.MyWorld);
        // Switched off by the test, so it can only be active later if Check brings it back.
        tutorial.TutorialHand.SetActive(false);
        Assert.False(IsShownAgain());
        // The same call that was refused a moment ago has to succeed on the next day.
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
    public void LeavingMyWorldEarlyDoesNotBlockPopUpsForGood()
    {
        // Sets the flag that holds back pop-ups and starts opening the invitation; the click then
        // leaves before that has ended, and leaving has to clear the flag.
        InviteManager.Instance.IsShowInvitePanel = true;
        Panel<MyWorldPanel>(GameState.MyWorld).OpenInvitePanel();

        Click("mainPageBtn");

        Assert.False(InviteManager.Instance.IsShowInvitePanel);
    }

    [Fact]
    public void TheDaysGoodsAreFetchedWhenThePlayerTurnsBackToTheGame()
    {
        // An empty value stands for no fetch yet, so it shows which of the two calls below
        // fetches: the return, not the pause.
        PlayerKeys.DailySync.Value = "";
        Game.App.SetPaused(true);
        Assert.Equal("", PlayerKeys.DailySync.Value);
        Game.App.SetPaused(false);
        Assert.NotEqual("", PlayerKeys.DailySync.Value);
    }
}
