/*
 * Plays the towers through the server's messages: start a floor, report its result, take the
 * reward, and go on to the end of a round or month. Sky is open from the Monday on which the
 * constructor puts the clock, while Science needs GoTo(Wednesday). Start, Finish, Read and Take
 * wrap one message each, and Finish relies on an earlier Start. The rules are copied into the
 * test's own folder, so a test may change them, which it does before it logs in.
 */
using Brenvale.Protocol;

namespace Brenvale.Server.Tests;

public sealed class TowerTests : ServerTest
{
    private const TowerAttributeValue Sky = TowerAttributeValue.Activity, Science = TowerAttributeValue.KJ;
    /// <summary>
    /// Goods numbers, as used by Add and Count and in the lists of props and costs.
    /// </summary>
    private const int Ticket = 111, Token = 112, PropertyTicket = 113, Coin = 2, AutoFinish = 6, Prop = 822;
    /// <summary>
    /// Reply codes that are compared as plain numbers.
    /// </summary>
    private const int FloorTaken = 315, OnlyVideosLeft = 334, BankOpened = 336;
    /// <summary>
    /// Days after Monday, 22 January 2024, as GoTo takes them.
    /// </summary>
    private const int Monday = 0, Wednesday = 2;
    private const int Character = 1, FewestPieces = 12, FinishModel = 1;
    /// <summary>
    /// Put in place of a harder floor's value, so that the standard report of Finish wins that
    /// floor, too.
    /// </summary>
    private const string EasyFloors = "\"recommended\": 1000";

    public TowerTests()
    {
        UseGameTables();
        foreach (var file in Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "Rules"), "*.json"))
            Write("rules/" + Path.GetFileName(file), File.ReadAllBytes(file));
        // Written after the copies, as a copied file of the same name would otherwise replace it.
        Write("rules/Residents.json", """{ "residents": [{ "name": "Mei", "progress": 0.9 }] }""");
        GoTo(Monday);
    }

    [Fact]
    public async Task AWonFloorPaysOnceAndOpensTheNext()
    {
        var ada = await LogInWithCharacter();
        // Floor 2 is refused while floor 1 isn't won, and the refusal costs no ticket, as the
        // count at the end shows.
        Assert.Equal((FloorTaken, 0), (await Start(ada, Sky, 2), await Start(ada, Sky, 1)));
        var result = await Finish(ada, Sky);
        Assert.Equal((true, 22), (result.data!.success, result.data.towerToken));
        // The first report has used up the start, so the same result can't be paid twice.
        Assert.NotEqual(0, (await Finish(ada, Sky)).code);
        Assert.Equal(1, await ada.FinishedModels());

        // With a video the reward is twice the 22 tokens, and it replaces the normal one, which is
        // refused afterwards.
        Assert.Equal(44, (await Take(ada, Sky, 1, GetTowerLevelRewardType.AdToken)).data!.tokenItem!.itemNum);
        Assert.Equal(NetWorkErrorCode.TOWER_SCORE_REPEAT, (await Take(ada, Sky, 1, GetTowerLevelRewardType.Normal)).code);
        var tower = (await Read(ada, Sky)).data!;
        // Of the day's five tickets the one start has taken one.
        Assert.Equal((2, 1, 4), (tower.towerLevelList.Find(floor => floor.status == TowerLevelChanllengeStatus.canChanllenge)!.towerId,
            tower.lostAllReward, await ada.Count(Ticket)));
    }

    [Fact]
    public async Task TheNextFloorGetsAnotherModelWhenThePlayerHasBuiltItsOwnElsewhereButALostOneKeepsIt()
    {
        var ada = await LogInWithCharacter();
        var before = await Levels();
        // Reports the first floor's model as built outside the tower.
        await ada.Send<object>(NetMessageId.TASKSYSTEM_SEND_TASK_DATA, new TaskSystemReportReqData(0, FinishModel, 0, 1, before[0], 0));
        var after = await Levels();
        Assert.DoesNotContain(before[0], after);
        // The other floors keep their models; a change there would take away a model that the
        // player has already seen.
        Assert.Equal(before[1..], after[1..]);

        await Start(ada, Sky, 1);
        await Finish(ada, Sky, WeakResult);
        // A lost floor has to offer the same model again, though the player has now tried it.
        Assert.Equal(after, await Levels());

        async Task<List<int>> Levels() => (await Read(ada, Sky)).data!.towerLevelList.ConvertAll(floor => floor.levelId);
    }

    [Fact]
    public async Task AWeakResultPaysAQuarterAndTheFloorStays()
    {
        var ada = await LogInWithCharacter();
        await Start(ada, Sky, 1);
        var result = (await Finish(ada, Sky, WeakResult)).data!;
        // A quarter of 22 is 5.5, which is rounded down to 5.
        Assert.Equal((false, 5), (result.success, result.towerToken));
        await Take(ada, Sky, 1, GetTowerLevelRewardType.Normal);
        Assert.Equal((5, 0), (await ada.Count(Token), await Start(ada, Sky, 1)));

        await Finish(ada, Sky, WeakResult);
        // This time the reward isn't taken by a message of its own. Reading the tower twice shows
        // that it is still paid once: 5 + 5 = 10.
        await Read(ada, Sky);
        await Read(ada, Sky);
        Assert.Equal(10, await ada.Count(Token));
    }

    [Fact]
    public async Task AModelThatWasBuiltBeforeCanBeSkippedAndScoresAsMuch()
    {
        var ada = await LogInWithCharacter();
        // Nothing has been built yet, so there is no result that a skip could repeat.
        Assert.Equal(NetWorkErrorCode.INVALID_PARAM, await Skip());
        await Start(ada, Sky, 1);
        var built = (await Finish(ada, Sky, WeakResult)).data!.score;
        Assert.Equal(0, await Skip());
        // The combo is reported as 0, because a skipped model isn't placed by hand; the score has
        // to come from the remembered building.
        var score = (await Finish(ada, Sky, report => report.upSuperCombo = 0)).data!.score;
        Assert.InRange(score, built, built * 1.02); // Each building is remembered by a rounded value.

        // Differs from Start by the 1 in the third place, which asks for the skip.
        async Task<int> Skip() =>
            (await ada.Send<TowerCostPowerData>(NetMessageId.TOWER_COST_TICKETS, new TowerStartRequest(Sky, 1, 1, []))).code;
    }

    [Fact]
    public async Task ANewMonthPaysWhatWasLeftInAnAttributeTower()
    {
        var ada = await LogInWithCharacter();
        GoTo(Wednesday);
        await Start(ada, Science, 1);
        await Finish(ada, Science);
        var coins = await ada.Count(Coin);

        // 28 days later it is a Wednesday again, so the tower is open in the new month.
        Clock.Now += TimeSpan.FromDays(28);
        var bank = (await Read(ada, Science)).data!.piggyBank!;
        // The reward was left untaken. Its 27 coins reach the player, and the bank shows the same
        // amount.
        Assert.Equal((coins + 27, 27), (await ada.Count(Coin), bank.gold));
    }

    [Fact]
    public async Task WhatANewMonthPaysIsKeptByAReplyThatTellsIt()
    {
        var ada = await LogInWithCharacter();
        GoTo(Wednesday);
        await Start(ada, Science, 1);
        await Finish(ada, Science, WeakResult);
        var coins = await ada.Count(Coin);

        Clock.Now += TimeSpan.FromDays(28);
        // This reply has no place to tell of goods, yet it is the first message in the new month.
        Assert.Equal(0, (await ada.Send<object>(NetMessageId.TOWER_GET_RANKLIST, new TowerRequest(Science))).code);
        // The old reward can't be taken any more, so what it was worth must come from the
        // settlement.
        Assert.Equal(NetWorkErrorCode.TOWER_SCORE_REPEAT, (await Take(ada, Science, 1, GetTowerLevelRewardType.Normal)).code);
        var told = (await Read(ada, Science)).data!.changeItemList;
        // The list holds totals, not gains, hence the comparison with the earlier count. A missing
        // entry gives null, which also fails.
        Assert.True(told.Find(item => item.itemId == Coin)?.itemNum > coins);
        Assert.Contains(told, item => item.itemId == PropertyTicket);
    }

    [Fact]
    public async Task AnUntakenRewardWaitsAndThenAVideoBringsAsMuchAgain()
    {
        var ada = await LogInWithCharacter();
        await Start(ada, Sky, 1);
        await Finish(ada, Sky);

        // The first request pays the normal reward; the second finds nothing but the part that a
        // video brings.
        Assert.Equal(0, (await ada.Send<object>(NetMessageId.TOWER_ALL_LOST_REWARD, new TowerRequest(Sky))).code);
        Assert.Equal(OnlyVideosLeft, (await ada.Send<object>(NetMessageId.TOWER_ALL_LOST_REWARD, new TowerRequest(Sky))).code);
        var waiting = await ada.Send<LostRewardListResData>(NetMessageId.TOWER_LOST_REWARD_LIST, new LostRewardListReq(Sky, 0, 10));
        Assert.Equal(LostTowerLevel.Video, Assert.Single(waiting.data!.towerLevelList).status);
        await ada.Send<object>(NetMessageId.TOWER_GET_LOST_TOKEN, new TowerRewardRequest(Sky, 1, GetTowerLevelRewardType.AdToken, 0));
        // 22 tokens from the waiting reward and 22 from the video.
        Assert.Equal((44, 1), (await ada.Count(Token), (await Read(ada, Sky)).data!.lostAllReward));
    }

    [Fact]
    public async Task TicketsAreFilledUpEveryDayAndMoreCostMoreEachTime()
    {
        var ada = await LogInWithCharacter();
        await ada.Add(Coin, 10_000);
        // Counted after the gift, as a player may own coins from the start.
        var coins = await ada.Count(Coin);
        for (var bought = 0; bought < 5; bought++) Assert.Equal(0, await Buy());
        Assert.Equal(NetWorkErrorCode.TOWER_BUY_TICKET_LIMIT, await Buy());
        // Five tickets of the day and five bought make 10, and the five prices add up to 3000.
        Assert.Equal((coins - 3000, 10), (await ada.Count(Coin), await ada.Count(Ticket)));

        Clock.Now += TimeSpan.FromDays(1);
        Assert.Equal(0, await Buy());
        // The new day renews the limit of purchases but adds no tickets, since 10 are more than
        // the daily filling; the eleventh is the one just bought.
        Assert.Equal(11, await ada.Count(Ticket));

        async Task<int> Buy() => (await ada.Send<TowerBuyTicketData>(NetMessageId.TOWER_BUY_TICKETS, new TowerRequest(Sky))).code;
    }

    [Fact]
    public async Task TheEndOfARoundPaysWhatWaitedAndTheBadgeAndKeepsTheBestFloor()
    {
        const int FirstPlace = 601030;
        // Without residents there is no rival for the first place, whose badge is expected below.
        Write("rules/Residents.json", "{}");
        var ada = await LogInWithCharacter();
        await Start(ada, Sky, 1);
        await Finish(ada, Sky);
        // Together with the 22 that wait from the won floor, these are tokens that the end of the
        // round has to pay out.
        await ada.Add(Token, 30);
        var coins = await ada.Count(Coin);

        // The Saturday of the fourth week, when the round is over and the next one hasn't begun.
        Clock.Now += TimeSpan.FromDays(26);
        var states = await ada.Send<List<OverAllActivityOpenStateRetDataConfig>>(
            NetMessageId.ACTIVITY_GLOBAL_ACTOPENSTATE_CONFIG,
            new OverAllActivityOpenStateReqData { actList = [new(7, (int)ActivityOpenStateType.Tower)] });
        // The same payment is told twice: as the new total of coins here, and as the gain of 1000
        // in the payout.
        Assert.Contains(states.data![0].changeItemList, item => item.itemId == Coin && item.itemNum == coins + 1000);
        Assert.Contains(states.data[0].payout, reward => reward is { typeId: Coin, typeValue: 1000 });
        Assert.Contains(states.data[0].towerAchieveList, badge => badge is { achId: FirstPlace, state: TowerAchievementState.CanReceive });
        Assert.Equal((0, NetWorkErrorCode.GACHA_ACTIVITY_END), (await ada.Count(Token), await Start(ada, Sky, 1)));
        Assert.Equal(1, await ada.CountOnCard(AchievementCardType.TowerMaxLayer));
    }

    [Fact]
    public async Task TokensOfALaterRoundBuyTheModelsOfTheNextKit()
    {
        const int FirstModel = 3, SecondModel = 6;
        var ada = await LogInWithCharacter();
        var first = await WinBothModels();
        Clock.Now += TimeSpan.FromDays(28);
        // The steps are the same in both rounds, but no model may appear in both.
        Assert.Empty(first.Intersect(await WinBothModels()));

        async Task<List<int>> WinBothModels() => [await WinModel(ada, FirstModel), await WinModel(ada, SecondModel)];
    }

    [Fact]
    public async Task AModelWonInAnEarlierRoundBringsFlowersInTheNextOne()
    {
        const int Step = 3, Flowers = 20;
        var ada = await LogInWithCharacter();
        await WinModel(ada, Step);
        Clock.Now += TimeSpan.FromDays(28);
        await Read(ada, Sky);
        var steps = await ada.Send<TowerScoreListData>(NetMessageId.TOWER_SCORE_LIST);
        // Steps count from 1, the list from 0. The step's last award is the model, and this field
        // names the goods that come in its place or with it.
        var flower = steps.data!.towerScoreList[Step - 1].towerAwardList[^1].oldIdAndNewId;
        var before = await ada.Count(flower);
        await WinModel(ada, Step);
        Assert.Equal(before + Flowers, await ada.Count(flower));
    }

    /// <summary>The Sky Tower's round ends while the clock is ahead, and the attribute towers' month, too.</summary>
    [Theory]
    [InlineData(Sky)]
    [InlineData(Science)]
    public async Task ATowerGoesOnWhenTheClockWasAheadForAWhile(TowerAttributeValue type)
    {
        const int Month = 28;
        var rules = File.ReadAllText(Path.Combine(Folder, "rules/Tower.json"));
        // With all these floors easy, the standard report can also win floor 2, which lets the
        // test reach floor 3.
        Write("rules/Tower.json", rules.Replace("\"recommended\": 6000", EasyFloors).Replace("\"recommended\": 9000", EasyFloors));
        var ada = await LogInWithCharacter();
        GoTo(Wednesday);
        await Start(ada, type, 1);
        await Finish(ada, type);
        await Take(ada, type, 1, GetTowerLevelRewardType.Normal);
        // Floor 2 stays open on purpose: its start has to outlast the clock's trip ahead.
        await Start(ada, type, 2);

        // From Wednesday, 24 days lead to the Saturday after the Sky Tower's round, 28 days to the
        // next month of an attribute tower.
        Clock.Now += TimeSpan.FromDays(type == Sky ? Month - 4 : Month);
        await Read(ada, type);
        // Both messages run while the clock is ahead, so that the server has every occasion to
        // close the round.
        await ada.Send<object>(
            NetMessageId.ACTIVITY_GLOBAL_ACTOPENSTATE_CONFIG,
            new OverAllActivityOpenStateReqData { actList = [new(7, (int)ActivityOpenStateType.Tower)] });
        GoTo(Wednesday);
        await Read(ada, type);

        var waiting = await ada.Send<LostRewardListResData>(NetMessageId.TOWER_LOST_REWARD_LIST, new LostRewardListReq(type, 0, 10));
        // The video's part of floor 1 must still be there, and just once.
        Assert.Equal(LostTowerLevel.Video, Assert.Single(waiting.data!.towerLevelList).status);
        await Finish(ada, type);
        Assert.Equal(0, await Start(ada, type, 3));
    }

    [Fact]
    public async Task AnAttributeTowerOpensOnItsDaysTakesPropsAndFillsItsBank()
    {
        var ada = await LogInWithCharacter();
        Assert.Equal(NetWorkErrorCode.DAILY_GACHA_ACTIVITY_NOT_OPEN, await Start(ada, Science, 1));
        GoTo(Wednesday);
        // The prop is missing from the goods, so the start is refused before anything is taken.
        Assert.Equal(NetWorkErrorCode.ARENA_EXCHANGE_TOKEN_NOTENOUGH, await Start(ada, Science, 1, Prop));
        await ada.Add(Prop, 1);
        Assert.NotEqual(0, await Start(ada, Sky, 1, Prop)); // The Sky Tower takes none.
        Assert.Equal(0, await Start(ada, Science, 1, Prop));
        await Finish(ada, Science, WeakResult);
        var paid = (await Take(ada, Science, 1, GetTowerLevelRewardType.Normal)).data!;
        // The taken reward puts 27 coins into a bank that holds 2000.
        Assert.Equal((27, 2000), (paid.piggyBank!.gold, paid.piggyBank.scopeGold));
        Assert.Equal((0, 2), (await ada.Count(Prop), await ada.Count(PropertyTicket)));
        // This code also answers for a bank that isn't full yet.
        Assert.Equal(BankOpened, (await ada.Send<object>(NetMessageId.TOWER_GET_PIGGY_BANK, new TowerRequest(Science))).code);
    }

    [Fact]
    public async Task TheFirstFullBankIsFreeAndTheNextOneCostsDiamonds()
    {
        const int Diamond = 1, NoDiamonds = 335;
        // One weak result brings 27 coins, so a single reward fills the bank.
        ChangeRules("\"bankSize\": 2000", "\"bankSize\": 27");
        var ada = await LogInWithCharacter();
        GoTo(Wednesday);
        Assert.Equal(0, await FillAndOpen());
        var coins = await ada.Count(Coin);
        // The order matters: the bank is empty after the first opening, then it is filled again
        // and can't be paid for. The 27 coins come from the reward itself, not from the bank.
        Assert.Equal((BankOpened, NoDiamonds, coins + 27), (await Open(), await FillAndOpen(), await ada.Count(Coin)));
        await ada.Add(Diamond, 5);
        // Five diamonds open the bank, which adds its own 27 coins to those of the reward.
        Assert.Equal((0, coins + 54, 0), (await Open(), await ada.Count(Coin), await ada.Count(Diamond)));

        async Task<int> FillAndOpen()
        {
            await Start(ada, Science, 1);
            await Finish(ada, Science, WeakResult);
            await Take(ada, Science, 1, GetTowerLevelRewardType.Normal);
            return await Open();
        }

        async Task<int> Open() => (await ada.Send<object>(NetMessageId.TOWER_GET_PIGGY_BANK, new TowerRequest(Science))).code;
    }

    [Fact]
    public async Task ATowerThatIsWonSellsNoMoreTicketsAndTheBestFloorOfAnEarlierOneStays()
    {
        // The text must match the rules file exactly, spaces included. A tower of two easy floors
        // can be won within one test.
        ChangeRules("\"floors\": 20, \"recommended\": 6000", "\"floors\": 2, " + EasyFloors);
        var ada = await LogInWithCharacter();
        await ada.Add(Coin, 1000);
        for (var floor = 1; floor <= 2; floor++)
        {
            Assert.Equal(0, await Buy());
            Assert.Equal(0, await Start(ada, Sky, floor));
            Assert.True((await Finish(ada, Sky)).data!.success);
        }

        // No floor is left to spend a ticket on, which is told by another code than the daily
        // limit.
        Assert.Equal(NetWorkErrorCode.TOWER_BUY_TICKET_MAX_LEVEL, await Buy());
        Clock.Now += TimeSpan.FromDays(28);
        await Read(ada, Sky);
        await Start(ada, Sky, 1);
        await Finish(ada, Sky);
        // The new round has reached floor 1, but the card keeps the higher floor 2.
        Assert.Equal(2, await ada.CountOnCard(AchievementCardType.TowerMaxLayer));

        async Task<int> Buy() => (await ada.Send<object>(NetMessageId.TOWER_BUY_TICKETS, new TowerRequest(Sky))).code;
    }

    [Fact]
    public async Task AFloorThatIsWonAfterTheEndPaysButWaitsForNoVideo()
    {
        var ada = await LogInWithCharacter();
        await Start(ada, Sky, 1);
        // The round ends between the start and the report; the start was in time, so the result
        // still counts.
        Clock.Now += TimeSpan.FromDays(26);
        var result = await Finish(ada, Sky);
        Assert.Equal((0, true), (result.code, result.data!.success));
        var waiting = await ada.Send<LostRewardListResData>(NetMessageId.TOWER_LOST_REWARD_LIST, new LostRewardListReq(Sky, 0, 10));
        Assert.Empty(waiting.data!.towerLevelList);
    }

    [Fact]
    public async Task AnAttributeTowerTakesEachOfItsOwnPropsOnce()
    {
        var ada = await LogInWithCharacter();
        GoTo(Wednesday);
        await ada.Add(Prop, 2);
        await ada.Add(AutoFinish, 1);
        await ada.Add(Coin, 1);
        // The player owns two, so it is the repetition that is refused, not a lack of props.
        Assert.Equal(NetWorkErrorCode.INVALID_PARAM, await Start(ada, Science, 1, Prop, Prop));
        // A coin is owned but isn't a prop.
        Assert.Equal(NetWorkErrorCode.INVALID_PARAM, await Start(ada, Science, 1, Coin));
        // The count is read before the start, which shows that the refused starts took nothing.
        Assert.Equal((2, 0), (await ada.Count(Prop), await Start(ada, Science, 1, Prop)));
        // This item is refused here although the player owns one, and it isn't used up.
        var finished = await Finish(ada, Science, report => report.costItemList = [new() { itemId = AutoFinish, itemNum = 1 }]);
        Assert.Equal((NetWorkErrorCode.ARENA_EXCHANGE_TOKEN_NOTENOUGH, 1), (finished.code, await ada.Count(AutoFinish)));
    }

    [Fact]
    public async Task ForgedResultsAreRefused()
    {
        var ada = await LogInWithCharacter();
        await Start(ada, Sky, 1);
        // Each report differs from a valid one in a single point: an impossible combo, a character
        // named twice, one that isn't owned, a negative cost, and an item that the player doesn't
        // have.
        Assert.NotEqual(0, (await Finish(ada, Sky, report => report.superCombo = 10_000)).code);
        Assert.NotEqual(0, (await Finish(ada, Sky, report => report.fightList = [1, 1])).code);
        Assert.NotEqual(0, (await Finish(ada, Sky, report => report.fightList = [99])).code);
        Assert.NotEqual(0, (await Finish(ada, Sky, report => report.costItemList = [new() { itemId = Coin, itemNum = -5 }])).code);
        Assert.NotEqual(0, (await Finish(ada, Sky, report => report.costItemList = [new() { itemId = AutoFinish, itemNum = 1 }])).code);
        // Refused reports leave the start untouched, so the honest one is still accepted.
        Assert.Equal(0, (await Finish(ada, Sky)).code);
    }

    /// <summary>With enough tokens for each step.</summary>
    private static async Task<int> WinModel(TestPlayer player, int step)
    {
        // Read first, so that a round that has ended is settled before the tokens are added; its
        // end would take them away.
        await Read(player, Sky);
        await player.Add(Token, 800);
        var reply = await player.Send<TowerScoreListData>(NetMessageId.TOWER_SCORE_RECEIVE, new TowerReceiveScoreReqData(step));
        Assert.Equal(0, reply.code);
        // The last award of a step is its model.
        return reply.data!.towerScoreList[step - 1].towerAwardList[^1].goodId;
    }

    /// <summary>
    /// Gives back the reply code. The 0 after the floor means that the model is built and not
    /// skipped.
    /// </summary>
    private static async Task<int> Start(TestPlayer player, TowerAttributeValue tower, int floor, params List<int> props) =>
        (await player.Send<TowerCostPowerData>(NetMessageId.TOWER_COST_TICKETS, new TowerStartRequest(tower, floor, 0, props))).code;

    private static Task<MessageDataTemplate<TowerOneData>> Read(TestPlayer player, TowerAttributeValue tower) =>
        player.Send<TowerOneData>(NetMessageId.TOWER_ONE_TOWER_DATA, new TowerRequest(tower));

    private static Task<MessageDataTemplate<TowerRewardPaid>> Take(
        TestPlayer player, TowerAttributeValue tower, int floor, GetTowerLevelRewardType type) =>
        player.Send<TowerRewardPaid>(NetMessageId.TOWER_GET_TOKEN, new TowerRewardRequest(tower, floor, type, 0));

    /// <summary>Reports the first floor, with the quickest placements unless changed.</summary>
    private static Task<MessageDataTemplate<TowerChallengeLevelFinishData>> Finish(
        TestPlayer player, TowerAttributeValue tower, Action<TowerReqChallengeLevelResult>? change = null)
    {
        // No floor is named in the report, so it counts for the floor that was started last; the
        // character must be among the player's goods.
        var report = new TowerReqChallengeLevelResult { towerTypeId = tower, fightList = [Character], upSuperCombo = FewestPieces };
        change?.Invoke(report);
        return player.Send<TowerChallengeLevelFinishData>(NetMessageId.TOWER_CHALLENGE_LEVEL, report);
    }

    /// <summary>
    /// Fits the last parameter of Finish and turns its quick result into one that loses the floor.
    /// </summary>
    private static void WeakResult(TowerReqChallengeLevelResult report) => (report.upSuperCombo, report.good) = (0, 1);

    /// <summary>
    /// Replace leaves the rules as they are when the old text isn't found, so a change of their
    /// layout would show up as a failing test.
    /// </summary>
    private void ChangeRules(string old, string replacement) =>
        Write("rules/Tower.json", File.ReadAllText(Path.Combine(Folder, "rules/Tower.json")).Replace(old, replacement));

    /// <summary>
    /// The character has to be sent after the login; without it the reports would name a character
    /// that the player doesn't own.
    /// </summary>
    private async Task<TestPlayer> LogInWithCharacter()
    {
        var player = await LogIn();
        var sent = new GoodsSynSendInitSubData { charactorList = [new() { id = Character, avatarUnLockList = [0] }] };
        await player.Send<GoodsSynInitSubData>(NetMessageId.PLAYER_GOODS_GOBAL, sent);
        return player;
    }

    /// <summary>A day of the round that begins on a Monday.</summary>
    private void GoTo(int day) => Clock.Now = new DateTimeOffset(2024, 1, 22 + day, 12, 0, 0, TimeSpan.Zero);
}
