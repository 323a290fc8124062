/*
 * Plays the combo challenge from its tab through runs, results, exchanges and purchases, against
 * the local server that the game talks to. The constructor starts a round for each test. StartRun
 * goes the player's way, with guide and buttons, into a real level, while FinishRun sends an empty
 * result by requests alone where only the count of runs matters. State is the manager's current
 * data and can be replaced by an answer, so tests read values such as the level id before the step
 * that changes them. After a restart the function has to be unlocked again before the tab opens.
 */
using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game.Activities.ComboChallenge;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Assets;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Store;
using Brenvale.Game.Tests.RandomPlay;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

public sealed class CombosTests : ActivityTest
{
    public CombosTests()
    {
        Unlock(FunctionIdType.Combos);
        StartRound(ActivityOpenStateType.CombosPop);
    }

    private static CombosPopGlobalData State => CombosPopManager.Instance.Data!;

    private static CombosPopPanel Page => Panel<CombosPopPanel>(GameState.OverallActivtyBar);

    private static ComBosPuzzleManager Play => ComBosPuzzleManager.Instance;

    [Fact]
    public void ThePageTellsHowManyRunsAreLeftForTheModelAndForDiamonds()
    {
        Own(GoodsType.Diamond, 1000);
        Open(OverallActivityType.CombosPop);

        // The first two are free.
        FinishRun();
        // With both free runs used up, the page offers the next ones for diamonds.
        FinishRun();
        // Items in plenty leave the number of runs as the only thing that still keeps the model
        // back.
        foreach (var goods in new[] { GoodsType.COMBOS_Like, GoodsType.COMBOS_Heart, GoodsType.COMBOS_Star }) Own(goods, 300);
        foreach (var bought in new[] { 0, 1 })
        {
            CombosPopManager.Instance.Query(_ => { });
            Settle(3);
            Assert.Equal(Texts.Get(TextId.CombosRunsToGo, 2 - bought), Page.GoalText.Text);
            // The limit is read before the click; the dialog must name what is left of it, the
            // full limit at first and one less after a run for diamonds.
            var most = State.diamondBuyLeftTimesMax;
            Click("ChallengeDiamondBtn");
            Assert.Contains(Texts.Get(TextId.PlaysLeftToday, most - bought, most), DialogText);
            Click("CancelBtnObj");
            // This run is paid with diamonds, so the second pass expects one run to go instead of
            // two.
            FinishRun();
        }
    }

    [Fact]
    public void AfterTheLastRunsForDiamondsAndVideosThePageTellsOfTomorrow()
    {
        KitSettings.Channel = "cnArm";
        Open(OverallActivityType.CombosPop);
        foreach (var left in new[] { 1, 0 })
        {
            (State.freeTicketTimes, State.diamondBuyLeftTimes, State.adsFreeTimes) = (0, left, left);
            // The counts are set on the device only, and Changed makes the page draw them. A query
            // here would bring the server's own numbers back.
            CombosPopManager.Instance.Changed.Raise();
            Assert.All([Page.ChallengeDiamondBtn, Page.AdBtn.Owner], button => Assert.Equal(left > 0, button.ActiveSelf));
            Assert.Equal(left == 0, Page.TomorrowText.ActiveSelf);
        }
    }

    [Fact]
    public void NewItemsFlyToTheirGaugesOnce()
    {
        Open(OverallActivityType.CombosPop);
        Own(GoodsType.COMBOS_Like, 300);
        foreach (var isNew in new[] { true, false })
        {
            CombosPopManager.Instance.Query(_ => { });
            // A short wait catches the animation while it is still under way. The longer one below
            // lets it end, so that a dialog seen in the second pass could only come from a second
            // flight.
            Settle(0.3f);
            Assert.Equal(isNew, Ui.IsOpenPanel(GameState.CommonAnimationDialog));
            Settle(3);
        }
    }

    [Fact]
    public void ALostResultIsSentAgainAndItsGiftCountsAfterTheRound()
    {
        Own(GoodsType.Coin, 1000);
        StartRun();
        Play.SetComBosMode(ComBosMode.NormalMode);
        // Ten pieces of four bring ten likes, the same count that the test of the killed run
        // reads.
        for (var piece = 0; piece < 10; piece++) Play.AddComBosCount(4);

        Game.App.Get<LocalServer>().Stop();
        // The clock passes the end of the round while the result is still unsent, so both the
        // retry and the gift fall after it.
        SkipTo(CombosPopManager.Instance.EndDate.AddHours(1));
        Play.SendRequestResultData();
        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.CommonDialog), seconds: 60);
        // The server must be back before the yes, which sends the same result once more.
        Game.App.Get<LocalServer>().Start();
        Click("YesBtnObj");
        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.CombosPopResultPanel));
        Settle(2);
        GoodsCheck.CompareWithServer(Game.App);
        // Two quick clicks may take the gift only once: 10 likes become 15, and 1000 coins become
        // 200.
        ClickTwice("CoinBtnObj");
        Assert.Equal((15, 200), (Player.GetGoods(GoodsType.COMBOS_Like), Player.GetGoods(GoodsType.Coin)));
        Assert.False(Panel<CombosPopResultPanel>(GameState.CombosPopResultPanel).Gift.ActiveSelf);
        Settle(3);
        Assert.Contains("15 likes", DialogText);
        Click("YesBtnObj");
        Assert.Equal((true, false), (Ui.IsOpenPanel(GameState.MyWorld), Ui.IsOpenPanel(GameState.OverallActivtyBar)));
    }

    [Fact]
    public void TheResultOfARunThatWasKilledComesUpOnTheTab()
    {
        StartRun();
        Play.SetComBosMode(ComBosMode.NormalMode);
        for (var piece = 0; piece < 10; piece++) Play.AddComBosCount(4);
        // The game dies with the run open and no result sent, so what comes up after the restart
        // can only stem from the run that was kept.
        Game.KillHere();
        Game.Restart();
        Unlock(FunctionIdType.Combos);
        HomeUi.Close(GameState.ReturnGiftPackagePanel);

        Open(OverallActivityType.CombosPop);
        Settle(2);
        Assert.Equal(10, Player.GetGoods(GoodsType.COMBOS_Like));
        Click("DeclineBtn");
        Settle(3);
        // One of the two free runs is spent, and the progress stands at the second.
        Assert.Equal((2, 1), (State.challengesProgres, State.freeTicketTimes));
        Assert.True(Game.Hand.Sight.CanTouch("ChallengeBtn"));
    }

    /// <summary>Such as one that was counted on another device.</summary>
    [Fact]
    public void AResultThatTheServerRefusesIsForgotten()
    {
        // Unlike a result that cannot reach the server, a refused one must not stay, or it would
        // come up at each visit and block new runs.
        CombosPopManager.Instance.KeepRun(new());
        Open(OverallActivityType.CombosPop);
        Assert.Equal((true, false), (Game.Hand.Sight.CanTouch("ChallengeBtn"), CombosPopManager.Instance.HasOpenRun));
    }

    [Fact]
    public void ARunWhoseModelCannotBeOpenedCostsNoEntry()
    {
        Open(OverallActivityType.CombosPop);
        var entries = State.freeTicketTimes;
        FailToOpen(() => Click("ChallengeBtn"));
        Assert.Equal(entries, State.freeTicketTimes);
    }

    [Fact]
    public void ARunThatFinishesItsLastLevelLeadsBackToTheTab()
    {
        StartRun();
        while (!Ui.IsOpenPanel(GameState.CombosPopResultPanel))
        {
            // Between two levels there is none to finish, so the loop just waits until the next
            // one or the result appears.
            if (IsInLevel) PuzzleManager.Instance.Auto.FinishLevel();
            Settle(5);
        }

        // A finished level counts all levels anew, of which this player has too few for the event.
        Unlock(FunctionIdType.Combos);
        Click("DeclineBtn");
        Settle(5);
        Assert.True(Game.Hand.Sight.CanTouch("ChallengeBtn"));
    }

    /// <summary>Each no leads to the next question, and the last one to the level again.</summary>
    [Fact]
    public void AFailedDownloadIsTriedAgainUntilThePlayerEndsTheRun()
    {
        StartRun();
        // A failed download of a level that the run is not waiting for must not disturb the
        // player.
        AssetProvider.DownloadFailed.Raise(PuzzleName.Windmill);
        Settle();
        Assert.False(Ui.IsOpenPanel(GameState.CommonDialog));

        foreach (var (fail, reason) in new (Action Fail, int Reason)[]
        {
            (AssetProvider.DownloadCancelled.Raise, TextId.CombosDownloadCancelled), (DownloadOffline, TextId.NoNetwork),
        })
        {
            // The cause comes first and the failure second, since the dialog names the cause that
            // was noted last.
            fail();
            AssetProvider.DownloadFailed.Raise(Play.GetChallengeLevel());
            Settle();
            Assert.Contains(Texts.Get(reason), DialogText);
            // The first no leads to the question whether to end the run, and the second one back
            // to the level with no dialog left.
            Click("CancelBtnObj");
            Assert.Contains(Texts.Get(TextId.CombosEndRunQuestion), DialogText);
            Click("CancelBtnObj");
            Settle(3);
            Assert.Equal((true, false), (IsInLevel, Ui.IsOpenPanel(GameState.CommonDialog)));
        }

        AssetProvider.DownloadFailed.Raise(Play.GetChallengeLevel());
        Settle();
        Click("YesBtnObj");
        Settle(2);
        Assert.True(Ui.IsOpenPanel(GameState.CombosPopResultPanel));

        void DownloadOffline()
        {
            var device = Game.App.Get<Device>();
            // The device is cut off just for this one request, so that the rest of the test has
            // its connection.
            device.IsCutOff = true;
            AssetProvider.DownloadODR(Play.GetChallengeLevel(), isShowUI: false);
            device.IsCutOff = false;
        }
    }

    [Fact]
    public void ANextLevelThatIsMissingWithoutANetworkIsFetchedByTheRetry()
    {
        StartRun();
        // The level is noted before it is finished, to tell at the end that the run has moved on
        // to another one.
        var (device, built) = (Game.App.Get<Device>(), PuzzleManager.Instance.CurrentLevel);
        // Without the simulated path the next level has to be downloaded, which the missing
        // network then prevents.
        AssetProvider.Instance.UseSimulatedPath = false;
        device.IsCutOff = true;
        PuzzleManager.Instance.Auto.FinishLevel();
        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.CommonDialog), seconds: 60);
        // This retry still has no network and must ask again instead of giving up. Only the next
        // yes, with the device connected, brings the level.
        Click("YesBtnObj");
        Assert.Contains(Texts.Get(TextId.NoNetwork), DialogText);

        device.IsCutOff = false;
        Click("YesBtnObj");
        Game.App.RunUntil(() => IsInLevel, seconds: 60);
        Assert.NotEqual(built, PuzzleManager.Instance.CurrentLevel);
    }

    [Fact]
    public void ACombosLevelCanBeLeftForMyWorldButNotByTheQuestionOfItsPage()
    {
        StartRun();
        // The page's own question must have no effect inside a level; GoHome is the way that
        // leaves it.
        ActivityDialogs.LeavePage();
        Settle(1);
        Assert.True(IsInLevel);

        ActivityDialogs.GoHome();
        Settle(5);
        Assert.Equal((true, false), (Ui.IsOpenPanel(GameState.MyWorld), Ui.IsOpenPanel(GameState.Loading)));
    }

    /// <summary>
    /// The buttons follow from what the runs bring: 110, 20 and 20 are enough for the exchange at
    /// once, 100, 16 and 9 lack only stars and need one purchase, and 82, 11 and 16 lack likes and
    /// hearts, which takes a confirmed purchase first.
    /// </summary>
    [Theory]
    [InlineData(110, 20, 20, new[] { "ExchangeBtn" })]
    [InlineData(130, 12, 16, new[] { "ExchangeBtn", "UnlockBtn" })]
    [InlineData(100, 16, 9, new[] { "BuyBtn", "ExchangeBtn" })]
    [InlineData(82, 11, 16, new[] { "BuyBtn", "YesBtnObj", "ExchangeBtn" })]
    public void FourRunsGiveAModelForItsItems(int likes, int hearts, int stars, string[] way)
    {
        CombosTrialRuns.Play(likes, hearts, stars);
        Open(OverallActivityType.CombosPop);
        // The exchange moves the round on to its second model, so the id of the first is taken
        // beforehand.
        var level = (PuzzleName)State.levelId;
        // The coins cover the price of everything on the list, so no purchase fails for want of
        // money.
        Own(GoodsType.Coin, State.moneyBuyPropsList.Sum(price => price.rewardNum));
        Click(way);
        Assert.True(Ui.IsOpenPanel(GameState.CombosPopRewardKitPanel));
        Assert.Equal((true, 2), (Player.GetIsUnlocked(level), State.levelNo));
    }

    [Fact]
    public void APackCanLeaveNothingButStarsToBuy()
    {
        // The pack makes up for the likes and hearts, but five stars remain too few, so the dialog
        // for stars must replace the other two.
        CombosTrialRuns.Play(90, 14, 5);
        Open(OverallActivityType.CombosPop);
        Click("GiftButton", "CombosPopComonOnBagPanel/button", "YesBtnObj");
        Assert.True(Ui.IsOpenPanel(GameState.CombosPopSuppStarsDialog));
        Assert.False(Ui.IsOpenPanel(GameState.CombosPopSuppPropsDialog));
        Assert.False(Ui.IsOpenPanel(GameState.CombosPopComonOnBagPanel));
    }

    [Fact]
    public void AnOfferCanWaitUntilItsModelIsWantedSoThatOtherActivitiesStayOpen()
    {
        CombosTrialRuns.Play(82, 11, 16);
        Open(OverallActivityType.CombosPop);
        var pack = Panel<CombosSuppDialog>(GameState.CombosPopSuppPropsDialog).GiftButton;
        Assert.True(pack.ActiveSelf);
        // The flag hides the pack in the open dialog as soon as the change is announced.
        State.showGift = 1;
        CombosPopManager.Instance.Changed.Raise();
        Assert.False(pack.ActiveSelf);
        Click("CloseBtn", "CombosPopSuppGiveUpDialog/button");
        // After the player has given up the offer, fresh data must not bring it back by itself;
        // the exchange button still does.
        CombosPopManager.Instance.Query(_ => { });
        Settle();
        Assert.False(Ui.IsOpenPanel(GameState.CombosPopSuppPropsDialog));
        Click("ExchangeBtn");
        Assert.True(Ui.IsOpenPanel(GameState.CombosPopSuppPropsDialog));
    }

    [Fact]
    public void ARestoredProductOpensItsOwnKitAndNotTheRounds()
    {
        var product = PayMgr.Instance.GetProductIdByProductIdEnum(PayProductEnum.CombosPopAllUnLock_ThemeHiroshima);
        // The product belongs to another kit than the one of this round, so it must unlock that
        // kit and leave the round unfinished.
        Assert.True(CombosPopManager.Instance.BuyGiftSuccess(product, isRestore: true));
        Assert.Equal((true, false), (Player.IsAllLevelUnlockedInKit(Kit.FiftiesDiner), CombosPopManager.Instance.IsAllFinished()));

        // An edition without a product is not opened by a purchase without a name.
        foreach (var edition in LocalModelManager.Instance.CombosConfig_CombosItemConfig.GetAllBeans()) edition.ProductEnumId = 0;
        Assert.False(CombosPopManager.Instance.BuyGiftSuccess("", isRestore: true));
    }

    [Fact]
    public void TheBoughtKitSellsWhatIsLeftAndEndsTheEvent()
    {
        Own(GoodsType.COMBOS_Like, 10);
        Own(GoodsType.COMBOS_Heart, 2);
        Own(GoodsType.COMBOS_Star, 1);
        // Starting from no coins makes the final 150 the proceeds of the sale alone.
        Own(GoodsType.Coin, 0);
        Open(OverallActivityType.CombosPop);
        Click("GiftBtn", "BuyBtn", "ConfirmBtn", "YesBtnObj", "CloseBtn");
        Game.Restart();
        Unlock(FunctionIdType.Combos);
        HomeUi.Close(GameState.ReturnGiftPackagePanel);
        Open(OverallActivityType.CombosPop);
        var price = Panel<CombosPopEndExchangePanel>(GameState.CombosPopEndExchangePanel).ReceiveText.Text;
        // A refused sale takes no items and pays no coins, and the page offers it again at the
        // next visit.
        ClickRefused("SellBtn");
        Assert.Equal((10, 0), (Player.GetGoods(GoodsType.COMBOS_Like), Player.GetGoods(GoodsType.Coin)));
        Open(OverallActivityType.CombosPop);
        Click("SellBtn");
        Settle(2);
        Assert.Equal((0, 150, "150"), (Player.GetGoods(GoodsType.COMBOS_Like), Player.GetGoods(GoodsType.Coin), price));
        Assert.True(Game.Hand.Sight.CanTouch("SeeDetailsBtn"));
    }

    /// <summary>Pays for a run and ends it at once, without a level.</summary>
    private void FinishRun()
    {
        var combos = CombosPopManager.Instance;
        // Each step starts in the callback of the one before, because a run must be drawn and
        // entered before its result can be sent.
        combos.DrawRun(_ => combos.Enter(_ => combos.SendResult(new())));
        Settle();
        // Declining the gift is a request of its own and waits until the result has settled.
        combos.TakeGift(CombosGiftType.None, _ => { });
        Settle();
    }

    private void StartRun()
    {
        // Passing false makes the guide count as not yet seen, which the assertion on its panel
        // confirms.
        GuideHelper.Instance.ForceFinishModule(GuideIdType.Combos, false);
        Open(OverallActivityType.CombosPop);
        Assert.True(Ui.IsOpenPanel(GameState.GuideForcePanel));
        FollowGuides(() => GuideHelper.Instance.IsCanStartGuide(GuideIdType.Combos));
        Click("CloseBtn", "ChallengeBtn");
        // Loading takes a varying time, so the test waits for the level itself rather than for a
        // fixed span.
        Game.App.RunUntil(() => IsInLevel);
        Settle(3);
    }
}
