/*
 * Plays the screen of the second world's cities with a rich player, from gifts, stars and tickets
 * to guides, videos and the way into a level. Each test gets its own running game, and the static
 * properties read the managers of that game. Requests are answered while the game runs, so a test
 * sends or clicks, lets the game run until it is idle or a panel is open, and then checks which
 * panel is in front. Win finishes levels without playing them, and SpinTheWaitingWheel clears away
 * the wheel that follows.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Progress;
using Brenvale.Game.Puzzle;
using Brenvale.Game.SecondWorld;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.SecondWorld;

public sealed class SecondWorldPanelTests : IDisposable
{
    private readonly TestGame game = new(PlayerStage.Rich);

    private static SecondWorldManager World => SecondWorldManager.Instance;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    /// <summary>
    /// The panel in front, which decides where a click or the back key led. A panel may be open
    /// without being this one.
    /// </summary>
    private static GameState Front => UIManager.Instance.GetCurrentState();

    private Hand Hand => game.Hand;

    public void Dispose() => game.Dispose();

    [Fact]
    public void TheGiftsOfACityGiveWayToTheCharacterThatTheyHaveCompleted()
    {
        OpenACityOfTheFirstWorld();
        var ui = UIManager.Instance;
        // Both panels share a group, with the character above the gifts. Going to the character
        // must not leave the gifts in front.
        ui.ShowUIWithInputData(GameState.CityGiftPanel, UIGroup.SECOND, World.Cities[0].Id);
        ui.ShowUIWithInputData(GameState.FortuneGetPlayerPanel, UIGroup.SECOND, new object[] { (int)CharacterEnum.LILI });
        game.App.RunUntilIdle();
        Hand.Click("ImmediatelyToBtn");
        game.App.RunUntilIdle();
        Assert.Equal(GameState.CharactorsPanel, Front);
    }

    [Fact]
    public void StarsOpenAGiftAndTheNextCityForOneTicket()
    {
        OpenACityOfTheFirstWorld();
        // ToList copies the levels first, so the loop doesn't depend on the city's list staying
        // unchanged while Win waits for replies.
        foreach (var level in World.Cities[0].CityLevels.ToList()) Win((PuzzleName)level.levelId);
        game.Open(GameState.SecondWorldPanel);
        // The amounts before the gift and the flight; the checks below compare with them.
        var (coins, tickets) = (Player.GetGoods(GoodsType.Coin), Player.CurrentTheTicketCount);
        // Marks the guide as unfinished and then announces it, so it starts now even if the
        // prepared player has seen it.
        GuideHelper.Instance.ForceFinishModule(GuideIdType.CityGift, false);
        GuideHelper.Instance.ForcedGuideFound.Raise(GuideIdType.CityGift);
        game.App.Run(3);
        Hand.Click("myHighLightObj");
        game.App.Run(3);

        // The guide lies over the gifts, and the tap that ends it also claims.
        Hand.Click(game.App.World.FindComponent<CityGiftItem>()!.ReceiveBtn.Rect!.ScreenArea.Centre);
        game.App.RunUntil(() => Front == GameState.CityGiftRewardPopPanel);
        Hand.Click("CityGiftRewardPopPanel/Shade");
        Assert.Equal((coins + 500, 0), (Player.GetGoods(GoodsType.Coin), CitiesCountedByTasks()));
        // The last gift is requested directly instead of by hand. The first one has left the count
        // of the tasks at 0, and this one must raise it to 1.
        World.SendGetCityGiftPackReq(World.FirstCityId, 3, _ => { });
        game.App.RunUntilIdle();
        Assert.Equal(1, CitiesCountedByTasks()); // Only the last gift completes a city.
        Hand.Click("CityGiftPanel/CloseBtn");
        game.App.RunUntilIdle();
        // The levels won above have earned a turn of the wheel, which has to be out of the way
        // before the cities can be clicked.
        SpinTheWaitingWheel();

        Hand.Click("ChoiceBtn");
        Hand.Click("choice_Bilbao1");
        game.App.Run(1);
        // The stars are there, so the ticket alone makes the difference between plane and lock.
        Assert.Equal((true, false), (CanFlyToBilbao(1), CanFlyToBilbao(0)));
        // CanFlyToBilbao has left the count at 0, so the real number is put back before the flight
        // takes one.
        Player.CurrentTheTicketCount = tickets;
        Hand.Click("item_Bilbao1/CityItem");
        Hand.Click("UnlockBtn");
        game.App.RunUntilIdle();
        Assert.Equal((CityLockStatue.UnLock, tickets - 1), (World.GetCityLockStatue((int)City.Bilbao1), Player.CurrentTheTicketCount));
        Assert.False(UIManager.Instance.IsOpenPanel(GameState.SecondWorldCityUnlockPanel));
    }

    [Fact]
    public void AStarWhoseReplyWasLostWithTheGameCountsAsAFinishedLevel()
    {
        var level = (PuzzleName)World.FirstLevelIdOfFirstCity;
        var completed = Player.GetLevelCompleteCount();
        // The reply to the won level gets lost, so the device has to learn of the star after the
        // restart. The level must then be finished and also raise the number of completed ones by
        // exactly one.
        NetWorkManager.Instance.LostReplyId = NetMessageId.WORLD2_CHALLENGE_LEVEL2;
        Win(level);
        game.Restart();
        Assert.Equal((true, completed + 1), (Player.GetFinishStatus(level), Player.GetLevelCompleteCount()));
    }

    [Fact]
    public void ACityThatTheServerRefusesNamesItsConditionsAsTheReason()
    {
        // The request skips the panel that lists the conditions, so the refusal comes from the
        // server and its dialog must name the city. The 2 is the world.
        World.SendUnlockSecondWorldCity(2, (int)City.Kochi);
        game.App.RunUntilIdle();
        var message = UIManager.Instance.GetObjByGameState(GameState.CommonDialog)!.Get<CommonDialog>()!.BodyInfoText.Text;
        Assert.Equal("Not everything that Kochi asks for is done yet.", message);
    }

    [Fact]
    public void EveryTenthBoxIsGolden()
    {
        // Nine opened boxes still show the hint about the tenth, and ten show that this one is
        // golden.
        foreach (var (opened, text) in new[] { (9, TextId.BoxEveryTenth), (10, TextId.BoxIsGolden) })
        {
            var reward = new TreasureBoxReward(TreasureBoxType.Blue, [], opened, null);
            UIManager.Instance.ShowUIWithInputData(GameState.TreasureBoxRewardPanel, UIGroup.SECOND, reward);
            var panel = UIManager.Instance.GetObjByGameState(GameState.TreasureBoxRewardPanel)!.Get<TreasureBoxRewardPanel>()!;
            Assert.Equal(Texts.Get(text), panel.InfoText.Text);
        }
    }

    [Fact]
    public void TheScreenOpensAtTheLastOpenCity()
    {
        // Opens Bilbao1 directly, without stars or a ticket, which makes it the last open city.
        World.SetCityLockStatue((int)City.Bilbao1);
        game.Open(GameState.SecondWorldPanel);
        game.App.Run(0.5f);
        Assert.True(Hand.Sight.CanTouch("item_Bilbao1/CityItem"));
        // The first city must be out of reach, or the list could simply be showing both without
        // having scrolled.
        Assert.False(Hand.Sight.CanTouch("item_Whistler/CityItem"));
    }

    [Fact]
    public void AfterALevelTheScreenOpensThereAndNotWhereItWasBefore()
    {
        World.SetCityLockStatue((int)City.Bilbao1);
        // The screen is opened once at Bilbao1, so that it has an older position it could wrongly
        // return to after the level in the first city.
        game.Open(GameState.SecondWorldPanel);
        var level = (PuzzleName)World.FirstLevelIdOfFirstCity;
        // Starts the level without the choice of characters. Loading takes a while, hence the wait
        // for the battle's panel before leaving it.
        SecondWorldPuzzleManager.Instance.StartPuzzle(level);
        game.App.RunUntil(() => UIManager.Instance.IsOpenPanel(GameState.BattleUI));
        PuzzleManager.Instance.ExitBattle();
        game.App.RunUntil(() => Front == GameState.SecondWorldPanel);
        game.App.Run(1);
        Assert.True(Hand.Sight.CanTouch($"{level}"));
    }

    /// <param name="button">Which condition that isn't met, from above: another city, a character, models of a kit.</param>
    [Theory]
    [InlineData(1, GameState.CharactorsPanel)]
    [InlineData(2, GameState.KitInfoPanel)]
    public void TheWayToWhatACityAsksForLeadsBackToTheCities(int button, GameState place)
    {
        // A rich player may have built these models already, and a condition that is met needs no
        // way to it. The entry is copied with the change and stored back under its key.
        foreach (var level in Player.GetKitLevelList(Kit.Showa).ConvertAll(id => (PuzzleName)id))
            Player.LevelDataDic[level] = Player.LevelDataDic[level] with { IsFinish = false };
        game.Open(GameState.SecondWorldPanel);
        UIManager.Instance.ShowUIWithInputData(GameState.SecondWorldCityUnlockPanel, UIGroup.FIRST, (int)City.Kochi);
        game.App.RunUntilIdle();
        // The buttons stand in the order of the conditions and count from 0, so 1 is the character
        // and 2 the kit.
        Hand.Click(Hand.Sight.FindAll("goBtn")[button]);
        game.App.Run(1);
        // An offer of a kit may lie above the place that was reached and would be the front panel
        // instead.
        HomeUi.Close(GameState.BuyCoinKitPanel);
        game.App.Run(1);
        Assert.Equal(place, Front);
        Hand.Key(Key.Back);
        game.App.Run(1);
        Assert.Equal(GameState.SecondWorldPanel, Front);
    }

    [Fact]
    public void AWantedCityIsScrolledToAlsoTheFirst()
    {
        World.SetCityLockStatue((int)City.Bilbao1);
        game.Open(GameState.SecondWorldPanel);
        // Bilbao1 comes first, so that the list has to scroll back for the first city. A first
        // city treated as no wish at all would fail in the second round.
        foreach (var (city, isFirst) in new[] { ((int)City.Bilbao1, false), (World.FirstCityId, true) })
        {
            World.CityWanted.Raise(city);
            game.App.Run(1);
            Assert.Equal(isFirst, Hand.Sight.CanTouch("item_Whistler/cityGiftBtn"));
        }
    }

    [Fact]
    public void ACoinLevelIsBoughtBeforeItsCharactersAreChosen()
    {
        World.SetCityLockStatue((int)City.Bilbao1);
        game.Open(GameState.SecondWorldPanel);
        // Looks for a level of the second city that costs coins instead of naming one, so the test
        // holds when the levels change.
        var level = World.Cities[1].CityLevels.Select(known => (PuzzleName)known.levelId)
            .First(id => Player.GetLevelDataById(id)!.Value.PlayMode == PlayMode.PlayMode_Pay);
        World.CityWanted.Raise((int)City.Bilbao1);
        game.App.Run(1);
        var coins = Player.GetGoods(GoodsType.Coin);
        // Turns the wheel over the middle of the list until the level can be touched, at most ten
        // times. If it never comes into reach, the click below has nothing to hit.
        for (var turn = 0; turn < 10 && !Hand.Sight.CanTouch($"{level}"); turn++)
        {
            Hand.MoveTo(game.App.World.FindComponent<SecondWorldPanel>()!.List.Rect!.ScreenArea.Centre);
            Hand.Wheel(-2);
            game.App.Run(0.5f);
        }

        Hand.Click($"{level}");
        game.App.RunUntilIdle();
        // The dialog about the purchase must come before the choice of characters.
        Assert.Equal(GameState.CommonDialog, Front);
    }

    [Fact]
    public void TheOpeningGuideLeadsFromTheWorldChoiceIntoTheFirstLevel()
    {
        GuideHelper.Instance.ForceFinishModule(GuideIdType.SecondWorldOpen, false);
        game.Open(GameState.WorldChoicePanel);
        // Follows whatever the guide highlights until the level opens. Some rounds may find
        // nothing to touch yet, so they just let time pass, and twelve rounds keep a stuck guide
        // from looping forever.
        for (var step = 0; step < 12 && Front != GameState.BattleUI; step++)
        {
            game.App.Run(1);
            if (Hand.Sight.CanTouch("myHighLightObj")) Hand.Click("myHighLightObj");
            game.App.RunUntilIdle();
        }

        game.App.RunUntil(() => UIManager.Instance.IsOpenPanel(GameState.BattleUI));
        Assert.Equal(World.FirstLevelIdOfFirstCity, World.LastLevelId);
        Assert.True(GuideHelper.Instance.IsGuideFinished(GuideIdType.SecondWorldOpen));
    }

    [Fact]
    public void APlayerWhoLeftTheOpeningGuideHalfwayIsNotLedThereAgainAfterALevel()
    {
        GuideHelper.Instance.ForceFinishModule(GuideIdType.SecondWorldOpen, false);
        // The first five steps are done but the guide as a whole isn't, as if the player had left
        // in the middle.
        foreach (var step in new[] { 0, 1, 2, 3, 4 }) GuideHelper.Instance.FinishModuleStep(GuideIdType.SecondWorldOpen, step);
        // The choice of characters is opened directly, not through the guide. Starting a level
        // from here must finish the guide all the same.
        game.Open(GameState.CharacterChoicePanel);
        game.App.Run(1);
        Hand.Click("Card1");
        Hand.Click("btnOKObj");
        game.App.RunUntil(() => UIManager.Instance.IsOpenPanel(GameState.BattleUI));
        Assert.True(GuideHelper.Instance.IsGuideFinished(GuideIdType.SecondWorldOpen));
    }

    [Fact]
    public void AWheelThatWaitsOpensWhenTheCitiesHaveCome()
    {
        Win((PuzzleName)World.FirstLevelIdOfFirstCity);
        game.Open(GameState.SecondWorldPanel);
        // The wheel is hidden without being turned, so its turn still waits. The check that
        // follows makes sure that the wheel seen at the end was opened by the new list of cities.
        UIManager.Instance.HideUI(GameState.SecondWorldTurnTablePanel);
        Assert.Equal(GameState.SecondWorldPanel, Front);
        World.SendGetCityListReq(new());
        game.App.RunUntilIdle();
        Assert.Equal(GameState.SecondWorldTurnTablePanel, Front);
    }

    [Fact]
    public void AModelForAVideoOpensAfterItsEndOrWithoutAds()
    {
        game.Open(GameState.SecondWorldPanel);
        World.CityWanted.Raise(World.FirstCityId);
        game.App.Run(1);
        // Takes the first island that shows the sign for a video; the city is scrolled to before
        // that.
        var island = game.App.World.FindComponents<LevelIsland>().First(island => island.AdImageObj.ActiveSelf);
        island.OnItemClickCallBack();
        game.App.RunUntilIdle();
        // Breaking off the video must not open the level. With ads removed, the same click below
        // needs no video.
        Hand.WatchVideo(toItsEnd: false);
        Assert.NotEqual(GameState.CharacterChoicePanel, Front);

        // Clears whatever the broken video has left open, so that the second try starts from the
        // cities.
        UIManager.Instance.HideAllBut(GameState.SecondWorldPanel);
        new StoredDate("LimitedRemoveAdEndTimeStampKey").Set(TimeManager.Now.AddDays(1)); // Ads are removed for a day.
        island.OnItemClickCallBack();
        game.App.RunUntilIdle();
        Assert.Equal(GameState.CharacterChoicePanel, Front);
    }

    [Theory]
    [InlineData(GuideIdType.DailyGacha, TextId.GuideDailyGacha)]
    [InlineData(GuideIdType.CityGift, TextId.CityGiftGuide)]
    public void AGuideThatIsDueOnTheCitiesExplainsItself(GuideIdType guide, int words)
    {
        game.Open(GameState.SecondWorldPanel);
        GuideHelper.Instance.ForceFinishModule(guide, false);
        // The guide is announced while the cities are already open, so it has to start on the
        // screen as it stands.
        GuideHelper.Instance.ForcedGuideFound.Raise(guide);
        game.App.Run(1);
        Assert.Equal(Texts.Get(words), game.App.World.FindComponent<GuideForcePanel>()!.Step.Message);
    }

    /// <summary>The same message opens cities of both worlds, and the reply for one must not answer for the next.</summary>
    private void OpenACityOfTheFirstWorld()
    {
        // The photos are added and settled before the request, so that the server knows of them
        // when it decides about the city.
        Player.AddGoods(GoodsType.Photo, 500);
        game.App.RunUntilIdle();
        World.SendUnlockSecondWorldCity(1, (int)FirstWorldLocks.Next);
        game.App.RunUntilIdle();
    }

    /// <summary>Whether its header shows a plane instead of a lock.</summary>
    private bool CanFlyToBilbao(int tickets)
    {
        // The number stays changed afterwards, so callers that need the real one must set it
        // again.
        Player.CurrentTheTicketCount = tickets;
        World.CitiesChanged.Raise();
        game.App.RunUntilIdle();
        // The item is searched anew after the change, as the list may have been built again.
        var city = game.App.World.FindComponents<SecondWorldCityItem>().First(item => item.CityID == City.Bilbao1);
        return city.LockAni.ActiveSelf && !city.LockImg.ActiveSelf;
    }

    /// <summary>How many cities the tasks of the first days count.</summary>
    private static int CitiesCountedByTasks() => Enumerable.Range(1, SevenSignManager.TotalDays)
        .SelectMany(SevenSignManager.Instance.GetPlayerTaskDataListByDayIndex)
        .First(task => task.TaskType == SevenSignTaskType.OpenSecondWorldCity).Count;

    private void SpinTheWaitingWheel()
    {
        // The button to close can be touched once no turn is left, so the wheel is spun until
        // then. Each turn gets nine seconds to come to rest.
        while (!Hand.Sight.CanTouch("closeBtn"))
        {
            Hand.Click("btnStart");
            game.App.Run(9);
        }

        Hand.Click("closeBtn");
        // Closing brings up a question, which is declined so that the cities are in front again.
        Hand.Click("CancelBtnObj");
        game.App.RunUntilIdle();
    }

    private void Win(PuzzleName level)
    {
        var isSent = false;
        // The first characters of the level's list fill its places, as many as the level has. They
        // must be set up before the result is sent.
        var best = World.GetCharacterList(World.GetCharacterTerms(level)).Take(World.GetRoleCountByPuzzleName(level));
        World.SetUpCharacterList(best.Select(character => character.Id));
        // All pieces go into the last of five grades and none into the burning ones: a model of
        // 120 pieces is sent as 0, 0, 0, 0, 120.
        World.SendChallengeLevelReq(
            level, isSkipped: false, [0, 0, 0, 0, Player.GetLevelDataById(level)!.Value.PieceNum], new(new int[5]), _ => isSent = true);
        // Waits for the callback, so callers find the result of the level already applied.
        game.App.RunUntil(() => isSent);
    }
}
