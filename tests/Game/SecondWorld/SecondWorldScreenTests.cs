/*
 * Plays second-world levels through the screens of a running game and checks what the result page
 * pays, shows and remembers. Build picks a character, lets Finish play the first level up to its
 * result panel, and then claims the result; tests about an unclaimed result stop at Finish. Stars
 * and coins live in manager singletons, so tests note the coins before a step and compare the
 * difference afterwards. KillDuringTheCoinVideo restarts the game with a payment still open. Where
 * a click starts something that takes time, the game must be run on before its outcome is read.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Garden;
using Brenvale.Game.Ads;
using Brenvale.Game.Kits;
using Brenvale.Game.SecondWorld;
using Brenvale.Game.Tests.Records;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.SecondWorld;

public sealed class SecondWorldScreenTests : IDisposable
{
    /// <summary>
    /// xUnit creates a new instance of the class for each test, so each one gets its own game,
    /// which Dispose ends.
    /// </summary>
    private readonly TestGame game = new(PlayerStage.Rich);

    /// <summary>
    /// Looked up at each use and not kept in a field, because a test may restart the game in
    /// between.
    /// </summary>
    private static SecondWorldManager World => SecondWorldManager.Instance;

    /// <summary>
    /// The cast gives enum arithmetic: FirstLevel + 1 and FirstLevel + 2 are the levels with the
    /// next two ids.
    /// </summary>
    private static PuzzleName FirstLevel => (PuzzleName)World.FirstLevelIdOfFirstCity;

    private static int Coins => PlayerDataManager.Instance.GetGoods(GoodsType.Coin);

    /// <summary>
    /// Works only once the common dialog exists; before that the lookup fails with a null
    /// reference, so run the game until the question is up.
    /// </summary>
    private static string Question => UIManager.Instance.GetObjByGameState(GameState.CommonDialog)!.Get<CommonDialog>()!.BodyInfoText.Text;

    private Hand Hand => game.Hand;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The 650 coins in all are 200 from the box and 450 from the coin button. The replay that
    /// skips the building must add nothing, so the last check still expects coins + 650, with both
    /// replay flags cleared.
    /// </summary>
    [Fact]
    public void AQuickBuildingWinsThreeStarsWhoseRewardsArePaidOnce()
    {
        Build();
        var coins = Coins;
        Assert.False(game.App.World.FindComponent<ScoredResultPage>()!.NewRecordObj.ActiveSelf);
        Hand.Click("Box");
        game.App.Run(2);
        Hand.Click("Shade");
        // Balance and displayed number are compared together, so a payment that the page does not
        // show fails too.
        Assert.Equal((coins + 200, Texts.Number(coins + 200)), (Coins, Hand.Sight.Find("GoldNum").Get<Text>()!.Text));
        Hand.Click("CoinBtn");
        game.App.Run(3);
        Assert.Equal((coins + 200 + 450, 3), (Coins, World.GetPuzzleLevelStarNum(FirstLevel)));

        Hand.Click("ReplayBtn");
        Hand.Click("YesBtnObj");
        game.App.RunUntilIdle();
        Hand.Click("Card1");
        Hand.Click("SkipToggle");
        Hand.Click("btnOKObj");
        game.App.RunUntilIdle();
        Assert.False(UIManager.Instance.IsOpenPanel(GameState.CharacterChoicePanel));

        Hand.Click("EndBackObj");
        WaitForHome();
        Assert.Equal((false, false, coins + 650), (World.IsAutoOperate, World.IsThreeStarReplay, Coins));
    }

    [Fact]
    public void TheGardenLeadsBackToTheChoiceOfCharactersForAReplay()
    {
        Build();
        // Build earns three stars, and replaying from there counts as a three-star replay. With
        // two stars the same clicks must leave that flag unset.
        World.GetLevel(FirstLevel)!.StarNum = 2;
        Hand.Click("ReplayBtn");
        Hand.Click("YesBtnObj");
        game.App.RunUntilIdle();
        Assert.False(World.IsThreeStarReplay);
        UIManager.Instance.ShowUIWithInputData(GameState.CharacterChoiceGuidePanel, UIGroup.SECOND, FirstLevel + 2);
        game.App.Run(1);
        Hand.Click("GardenBtn");
        game.App.Run(2);
        Hand.Key(Key.Back);
        game.App.Run(1);
        // Back from the garden has to land on the choice of characters itself, with the garden
        // closed and not merely covered.
        Assert.Equal(GameState.CharacterChoicePanel, UIManager.Instance.GetCurrentState());
        Assert.False(UIManager.Instance.IsOpenPanel(GameState.MyWorld));

        Hand.Click("Card1");
        var (garden, score) = (CivilizationTreeManager.Instance, Hand.Sight.Find("ScoreParts").Get<Text>()!);
        var before = score.Text;
        // The additions are changed directly in the data, so Changed is raised by hand to make the
        // open page work out its score again.
        garden.GetCivilizationTreeGlobalData()!.mainProperDataList.ForEach(property => property.addition += 50);
        garden.Changed.Raise();
        Assert.NotEqual(before, score.Text);

        Hand.Click("GuideBtn");
        game.App.Run(1);
        Hand.Click("UpBtnObj");
        game.App.RunUntil(() => UIManager.Instance.GetCurrentState() == GameState.CharactorsPanel);
        Assert.False(UIManager.Instance.IsOpenPanel(GameState.SecondWorldResultPanel));
    }

    [Fact]
    public void AKillDuringTheCoinVideoShowsTheResultAgainAndPaysOnce()
    {
        Build();
        // Read before the kill, because the restarted game must rebuild the same texts from what
        // was stored.
        var shown = ReadResult();
        KillDuringTheCoinVideo();
        // Nobody plays the level this time: the panel has to open from the interrupted result
        // alone, or the wait below does not end well.
        SecondWorldPuzzleManager.Instance.StartPuzzle(FirstLevel);
        game.App.RunUntil(() => UIManager.Instance.IsOpenPanel(GameState.SecondWorldResultPanel));
        game.App.Run(2);
        Assert.Equal(shown, ReadResult());

        var coins = Coins;
        Hand.Click("CoinBtn");
        game.App.Run(3);
        // Taking the coins also clears the record of the interruption, which is what keeps the
        // result from being owed again.
        Assert.Equal((coins + 450, false), (Coins, World.IsHaveAdExceptionData(FirstLevel)));
    }

    [Fact]
    public void ALaterResultSettlesAnInterruptedOne()
    {
        Build();
        KillDuringTheCoinVideo();
        World.SetUpCharacterList([World.GetCharacterList(World.GetCharacterTerms(FirstLevel + 1))[0].Id]);
        var isSent = false;
        // The request is for the next level, yet its answer must settle the record of the first
        // one. The callback only sets a flag, so the game runs until the answer has arrived.
        World.SendChallengeLevelReq(FirstLevel + 1, isSkipped: false, [0, 1, 0, 0, 0], new(new int[5]), _ => isSent = true);
        game.App.RunUntil(() => isSent);
        Assert.False(World.IsHaveAdExceptionData(FirstLevel));
    }

    [Fact]
    public void TheBackKeyTakesTheCoinsThatAreLeftAndLeaves()
    {
        Build();
        Hand.Click("Box");
        game.App.Run(2);
        Hand.Click("Shade");
        // Noted after the box is paid, so the 450 expected below are just the coins that were
        // still waiting on the page.
        var coins = Coins;
        Hand.Key(Key.Back);
        WaitForHome();
        Assert.Equal(coins + 450, Coins);
    }

    [Fact]
    public void CoinsThatAnotherDeviceHasTakenAreNotPaidAgain()
    {
        Build();
        var coins = Coins;
        // The fault covers only the click, as the using statement ends with it; the game then runs
        // on with the line restored.
        using (new BadLine(game.App) { Fault = LineFault.DoneBefore }) Hand.Click("CoinBtn");
        game.App.Run(3);
        Assert.Equal(Texts.Get(TextId.RewardAlreadyTaken), Question);
        Hand.Click("YesBtnObj");
        // The refusal leaves the balance alone and also takes the button away, so the coins cannot
        // be asked for again.
        Assert.Equal((coins, false), (Coins, Hand.Sight.CanTouch("CoinBtn")));
    }

    [Fact]
    public void WhoGivesUpOnTheServerLeavesTheResultWithoutItsRewards()
    {
        Build();
        var coins = Coins;
        // Two ways out are refused in turn: the replay ends in the question about the connection,
        // and the back key in the one about the network. Cancelling the second one leaves the
        // page, and the unchanged balance shows that nothing was paid on the way.
        using (new BadLine(game.App) { Fault = LineFault.NoServer })
        {
            Hand.Click("ReplayBtn");
            Hand.Click("YesBtnObj");
            game.App.RunUntilIdle();
            Assert.Equal(Texts.Get(TextId.NoConnection), Question);
            Hand.Click("CancelBtnObj");
            Hand.Key(Key.Back);
            game.App.RunUntilIdle();
            Assert.Equal(Texts.Get(TextId.NoNetwork), Question);
            Hand.Click("CancelBtnObj");
        }

        WaitForHome();
        Assert.Equal(coins, Coins);
    }

    [Fact]
    public void WhoGivesUpBeforeTheResultWinsNothing()
    {
        // Finish and not Build, because Build would already have claimed the result while the
        // server could be reached.
        Finish();
        using (new BadLine(game.App) { Fault = LineFault.NoServer })
        {
            Hand.Click("ClaimBtn");
            game.App.RunUntilIdle();
            Hand.Click("CancelBtnObj");
        }

        WaitForHome();
        Assert.Equal(0, World.GetPuzzleLevelStarNum(FirstLevel));
    }

    [Fact]
    public void AModelWithAllStarsOwesNoResult()
    {
        World.GetLevel(FirstLevel)!.StarNum = 3;
        SecondWorldPuzzleManager.Instance.StartPuzzle(FirstLevel);
        game.App.RunUntil(() => UIManager.Instance.IsOpenPanel(GameState.SecondWorldResultPanel));
        game.App.Run(1);
        var goesOn = false;
        game.App.World.FindComponent<SecondWorldResultPanel>()!.PayOwed(() => goesOn = true);
        // Checked without running the game on: with nothing owed, PayOwed must call back before it
        // returns.
        Assert.True(goesOn);
    }

    [Fact]
    public void AScoredLevelCountsForTheTasksOfTheFirstDaysAtOnce()
    {
        var before = Count();
        Build();
        Assert.True(Count() > before);

        // Adds up the progress of the matching tasks over all days, from 1 to TotalDays. One level
        // may count for several of them, so the test asks for growth and not for an exact number.
        static int Count() => Enumerable.Range(1, SevenSignManager.TotalDays)
            .SelectMany(SevenSignManager.Instance.GetPlayerTaskDataListByDayIndex)
            .Where(task => task.TaskType == SevenSignTaskType.JoinSecondWorldLevel).Sum(task => task.Count);
    }

    [Fact]
    public void AModelWithoutAStarCannotStandOnTheHomePage()
    {
        // The result stays unclaimed here, so the model has no star yet. The claim button must be
        // within reach while the home page's button is not.
        Finish();
        game.App.Run(1);
        Assert.True(Hand.Sight.CanTouch("ClaimBtn"));
        Assert.False(Hand.Sight.CanTouch("GuideMainTutorial"));
    }

    [Fact]
    public void CoinsAreTripledUntilTheDaysVideosAreUsed()
    {
        KitSettings.Channel = "cnArm";
        Build();
        var page = game.App.World.FindComponent<ScoredResultPage>()!;
        foreach (var left in new[] { 1, 0 })
        {
            // The method adds a difference, so the wanted count minus the present one sets it
            // exactly: from 5, the first round adds -4 to reach 1, and the second adds -1 to reach
            // 0. The button must show at 1 and be hidden at 0.
            PlayerDataManager.Instance.AddAdGetCoinCount(left - PlayerDataManager.Instance.AdGetCoinCount);
            page.Refresh(isInterrupted: false);
            Assert.Equal(left > 0, page.Coins.AdCoinBtn.Owner.ActiveSelf);
        }
    }

    [Fact]
    public void TheSkipSwitchDoesNotOutliveTheWayBack()
    {
        Build();
        Hand.Click("ReplayBtn");
        Hand.Click("YesBtnObj");
        game.App.RunUntilIdle();
        Assert.True(World.IsThreeStarReplay);
        Hand.Click("SkipToggle");
        // Leaving by the back button starts no level, so this way out has to clear both flags
        // itself. The path names the panel, to hit its own button.
        Hand.Click("CharacterChoicePanel/BackBtn");
        Assert.False(UIManager.Instance.IsOpenPanel(GameState.CharacterChoicePanel));
        Assert.Equal((false, false), (World.IsAutoOperate, World.IsThreeStarReplay));
    }

    [Fact]
    public void AFloorIsBuiltByHandAfterOneThatWasSkipped()
    {
        // Set directly, as a skipped second-world level would leave it. Confirming a character for
        // the tower must clear it, or the floor would build itself.
        World.IsAutoOperate = true;
        game.Open(GameState.TowerCharacterChoicePanel);
        game.App.Run(1);
        Hand.Click("Card1");
        Hand.Click("btnOKObj");
        Assert.False(World.IsAutoOperate);
    }

    [Fact]
    public void ALevelRecommendsTheCharactersThatItNamesBeforeOthersOfThePlayer()
    {
        game.Open(GameState.CharacterChoiceGuidePanel);
        var roles = new CharacterRecommendation(FirstLevel + 2).List();
        Assert.Equal([true, false, false], roles.Select(role => role.IsOwned));

        // What counts half as much must be twice as high.
        var level = World.GetLevel(FirstLevel + 2)!;
        var shares = World.GetLevelPropertyAdd(FirstLevel + 2);
        // Multiplies each recommended score by the share of its property, which makes them
        // comparable: 200 at a share of 0.5 and 100 at a share of 1 both give 100.
        var scores = level.RecommendedPowers.Select(score => score.Score * shares[score.Property]).ToList();
        // The first product is the lower bound and 10 percent above it the upper one: if it is
        // 100, the others must lie between 100 and 110.
        Assert.All(scores, score => Assert.InRange(score, scores[0], scores[0] * 1.1));
    }

    /// <summary>All that the result and its details say.</summary>
    private List<string> ReadResult()
    {
        var page = PageView.Of(game, GameState.SecondWorldResultPanel).Texts;
        Hand.Click("DetailBtn");
        game.App.Run(1);
        var details = PageView.Of(game, GameState.SecondWorldResultDetailPanel).Texts;
        // Closes the details again, so the caller finds the result page in front as before.
        Hand.Key(Key.Back);
        game.App.Run(1);
        return [.. page.Concat(details).Select(text => $"{text.Key} reads {text.Value}")];
    }

    /// <summary>
    /// Leaves the game restarted with a coin payment open for the first level. No video is played:
    /// the stored key and the exception record stand in for one that was under way. Call it after
    /// Build, which provides the result to be recorded.
    /// </summary>
    private void KillDuringTheCoinVideo()
    {
        new StoredInt(VideoRelief.CoinWorld2PuzzleKey, KeyStore.Account).Value = (int)FirstLevel;
        World.RecordExceptionLevelData(false);
        game.App.Run(1);
        game.KillHere();
        game.Restart();
        game.App.RunUntil(() => World.IsGetCityFromServer);
        // Guards the callers: without a record that survived the restart, their later checks that
        // it is gone would prove nothing.
        Assert.True(World.IsHaveAdExceptionData(FirstLevel));
    }

    /// <summary>
    /// While there is no current state the left side is null, which equals no number, so the wait
    /// simply goes on.
    /// </summary>
    private void WaitForHome() =>
        game.App.RunUntil(() => GameApp.State.CurrentState?.GetName() == (int)StateName.SelectLevelState);

    /// <summary>Builds the first level up to the page with its description, before the result is sent.</summary>
    private void Finish()
    {
        // Characters must be set up before this call if the test cares about the score; Build does
        // so, the tests that call Finish directly do not.
        SecondWorldPuzzleManager.Instance.StartPuzzle(FirstLevel);
        new LevelHand(game.App, Hand).FinishLevel();
        game.App.RunUntil(() => UIManager.Instance.IsOpenPanel(GameState.SecondWorldResultPanel));
        game.App.Run(1);
    }

    /// <summary>Builds the first level with the best character, and opens its result.</summary>
    private void Build()
    {
        // Relies on the list having the best match for the level's terms first.
        var best = World.GetCharacterList(World.GetCharacterTerms(FirstLevel))[0];
        World.SetUpCharacterList([best.Id]);
        Finish();
        Hand.Click("ClaimBtn");
        game.App.RunUntilIdle();

        // The wheel would open before the level is left.
        World.CanShowTurnTable = false;
        game.App.Run(2);
    }
}
