/*
 * Plays the treasure hunt through server messages: opening cells, doors and floors, challenge
 * scores, the shop and paid kits. Tests log in, visit the board to learn where doors, rewards and
 * rivals lie, act through the helpers at the end, and visit again to see what the server stored.
 * The clock inherited from DrawTest drives both the return of energy and the change of rounds,
 * which follow one another every 28 days. Goods are counted twice over, in the reply and in the
 * player's ledger, because a reply may tell energy that has not been kept yet.
 */
using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Server.Tests;

public sealed class TreasureHuntServerTests : DrawTest
{
    private const int Energy = 9, Hammer = 10, Eye = 11, HuntCoin = 110;
    /// <summary>
    /// Skull is the first of three door models with consecutive numbers, one for each floor;
    /// MineGate is the first door of the round after it.
    /// </summary>
    private const int Kit = 134, NextKit = 160, Skull = 5890, MineGate = 3968, Lilian = 1;

    /// <summary>The second day of a round.</summary>
    public TreasureHuntServerTests() => Clock.Now = new DateTimeOffset(2024, 1, 14, 10, 0, 0, TimeSpan.Zero).AddDays(28 * 20);

    [Fact]
    public async Task EnergyOpensCellsAndComesBackOverTime()
    {
        var player = await LogIn();
        Assert.True(await HasRedPoint(player));
        var hunt = await Visit(player);
        Assert.Equal((1, 20), (hunt.floorId, hunt.caseDataList.Count));
        Assert.Equal((30, 1, 2), (Total(hunt, Energy), Total(hunt, Hammer), Total(hunt, Eye)));
        // Cell 9 touches no open cell, so it is refused. Cell 1 opens for one energy, and opening
        // it again is refused without a charge, which leaves 29 of 30.
        Assert.Equal(NetWorkErrorCode.INVALID_PARAM, await Use(player, TreasureHuntUseType.Open, 9));
        Assert.Equal(0, await Use(player, TreasureHuntUseType.Open, 1));
        Assert.Equal(NetWorkErrorCode.INVALID_PARAM, await Use(player, TreasureHuntUseType.Open, 1));
        Assert.Equal(29, await player.Count(Energy));

        await player.Spend(Energy, 29);
        // Cell 4 could be opened by its state, so this refusal comes from the empty energy alone.
        // The red point goes out with it and returns once five hours have brought energy back.
        Assert.Equal(NetWorkErrorCode.ARENA_EXCHANGE_TOKEN_NOTENOUGH, await Use(player, TreasureHuntUseType.Open, 4));
        Assert.False(await HasRedPoint(player));
        Clock.Now += TimeSpan.FromHours(5);
        Assert.True(await HasRedPoint(player));

        // Energy that has come back is kept only when the refusal tells it.
        Assert.NotEqual(0, await Code(player, TREASURE_HUNT_START_CHALLENGE, new TreasureHuntGetChallengeLevelReqData(24, 0)));
        Assert.Equal(0, await player.Count(Energy));
        // Send is used here because the test needs the data of a refusal as well as its code.
        var refused = await player.Send<TreasureHuntConfigData>(
            TREASURE_HUNT_OPEN_CASE, new TreasureHuntOpenCaseReqData(24, 1, TreasureHuntUseType.Open, []));
        Assert.Equal((NetWorkErrorCode.INVALID_PARAM, 2), (refused.code, Total(refused.data!, Energy)));
        Assert.Equal(2, await player.Count(Energy));
        // Six days would bring back far more than 30, but energy stops there. The failed purchase
        // tells the new count even though the player cannot pay.
        SkipDays(6);
        var poor = await player.Send<SelectShopData>(TREASURE_HUNT_BUY_SHOP, new BuyShopReqData { activeId = 24, id = 1 });
        Assert.Equal((70, 30), (poor.code, Told(poor.data!, Energy)));
        Assert.Equal(30, Total(await Visit(player), Energy));

        // Day 16 lies after the end of play, so a valid move is refused too.
        SkipDays(8);
        Assert.Equal(NetWorkErrorCode.GACHA_ACTIVITY_END, await Use(player, TreasureHuntUseType.Open, 4));
        // In the next round the shop is asked first, and that alone grants the new supplies: one
        // hammer and two eyes are added to those left over, while energy stays at 30. The Visit
        // that follows must not grant them again.
        SkipDays(14);
        var shop = await Ask<SelectShopData>(player, TREASURE_HUNT_SELECT_SHOP, new SelectShopReqData());
        Assert.Equal((30, 2, 4), (Told(shop, Energy), Told(shop, Hammer), Told(shop, Eye)));
        Assert.Equal((1, 2, 4), ((await Visit(player)).floorId, await player.Count(Hammer), await player.Count(Eye)));
    }

    [Fact]
    public async Task EveryDoorGivesItsModelOnceAndTheCoinsThatLieOpen()
    {
        var player = await LogIn();
        await player.Add(Hammer, 10);
        // The first round is played just far enough to own the model behind the first door. That
        // is what turns the same door into coins one round later.
        var first = Door(await Visit(player)).pos;
        await Use(player, TreasureHuntUseType.Hammer, first);
        await Take(player, first);

        SkipDays(28);
        var hunt = await Visit(player);
        for (var floor = 1; floor <= 3; floor++)
        {
            var door = Door(hunt);
            Assert.Equal(Skull + floor - 1, door.rewardId);
            // The way to the next floor stays shut until the door's reward has been taken.
            Assert.NotEqual(0, await Code(player, TREASURE_HUNT_NEXT_FLOOR, new TreasureHuntNextFloorReqData(24, floor)));
            // Floors 2 and 3 each get one coin cell opened but not collected, so that taking the
            // door has something to gather up. Floor 1 is left without one, and its coins come
            // from the door.
            if (floor > 1) await OpenCoins(player, hunt);
            await Use(player, TreasureHuntUseType.Hammer, door.pos);
            hunt = await Take(player, door.pos);
            Assert.Equal(
                floor == 1 ? new(TreasureHuntCaseRewardData.Goods, HuntCoin, 60) : new(TreasureHuntCaseRewardData.Level, door.rewardId, 1),
                hunt.rewardList[0]);
            // Taking the same door twice is allowed but brings nothing the second time.
            Assert.Empty((await Take(player, door.pos)).rewardList);
            if (floor < 3) hunt = await Leave(player, floor);
        }

        // hunt still holds the reply for the door of floor 3: its model and the coins that lay
        // open there.
        Assert.Equal((1, 2), (hunt.isFinish, hunt.rewardList.Count));
        // The door paid 60 coins, and the two coin cells together add between 20 and 40. Their
        // amounts vary, so a range is checked.
        Assert.InRange(await player.Count(HuntCoin), 80, 100);
        // The third round has a different set of models. Buying its kit opens the door without a
        // hammer.
        SkipDays(28);
        Assert.Equal(MineGate, Door(await Visit(player)).rewardId);
        await Purchase(player, NextKit);
        Assert.Equal(TreasureHuntGridStatus.OpenedAndFinished, Door(await Visit(player)).state);
    }

    [Fact]
    public async Task TheScoresOfAllAttemptsAddUpAndABuiltLevelCanBeSkipped()
    {
        var player = await LogInWithCharacter();
        // The rival's place is looked up because it is not fixed. Cell numbers double as list
        // indexes here and in Reach.
        var rival = (await Visit(player)).caseDataList.First(cell => cell.type == TreasureHuntGridType.ChallengeLevel).pos;
        await Reach(player, rival);
        var challenge = await Ask<TreasureHuntChallengeLevelData>(
            player, TREASURE_HUNT_START_CHALLENGE, new TreasureHuntGetChallengeLevelReqData(24, rival));
        Assert.Equal((0, 0, 0), (challenge.totalScore, challenge.firstFight, challenge.operateScore));
        // An attempt must be started before its result is accepted. The first one costs no energy,
        // as the unchanged count below shows.
        Assert.NotEqual(0, (await Report(player, rival, good: 5)).code);
        var energy = await player.Count(Energy);
        await Ask<TreasureHuntCostPowerData>(player, TREASURE_HUNT_COST_POWER, new TreasureHuntCostPowerReqData(24, rival));
        Assert.Equal(energy, await player.Count(Energy));
        // A result of 500 is refused, and so is skipping while no score has been made. Neither
        // uses up the attempt, since the report of 5 that follows is accepted.
        Assert.NotEqual(0, (await Report(player, rival, good: 500)).code);
        Assert.Equal(NetWorkErrorCode.INVALID_PARAM, (await Report(player, rival, isSkipped: true)).code);

        var first = (await Report(player, rival, good: 5)).data!;
        Assert.InRange(first.totalScore, 1, first.goalScore - 1);
        // The attempt is spent by its first accepted result, so a second report needs a new one.
        Assert.NotEqual(0, (await Report(player, rival, good: 5)).code);

        // With no energy, a new attempt is refused by both routes: inside a report and through the
        // message that pays the price.
        await player.Spend(Energy, energy);
        Assert.Equal(NetWorkErrorCode.ARENA_EXCHANGE_TOKEN_NOTENOUGH, (await Report(player, rival, isNew: true)).code);
        var price = new TreasureHuntCostPowerReqData(24, rival);
        Assert.Equal(NetWorkErrorCode.ARENA_EXCHANGE_TOKEN_NOTENOUGH, await Code(player, TREASURE_HUNT_COST_POWER, price));
        await player.Add(Energy, energy);
        // A report that asks for a new attempt without a result takes one energy and leaves the
        // score as it was.
        var again = (await Report(player, rival, isNew: true)).data!;
        Assert.Equal((first.totalScore, energy - 1), (again.totalScore, await player.Count(Energy)));
        var result = (await Report(player, rival, good: 5)).data!;
        // The same result earns the same score again, so the total is exactly twice the first one.
        Assert.Equal((first.totalScore, first.totalScore * 2), (result.preScore, result.totalScore));
        while (result.totalScore < result.goalScore) result = (await Report(player, rival, isNew: true, isSkipped: true)).data!;
        Assert.Equal(2, await player.FinishedModels());
        // The reply that reaches the goal tells of the finished cell, and the Visit afterwards
        // proves that it was stored.
        Assert.Contains(new(rival, TreasureHuntGridStatus.OpenedAndFinished), result.caseDataList);
        Assert.Equal(TreasureHuntGridStatus.OpenedAndFinished, (await Visit(player)).caseDataList[rival].state);
    }

    [Fact]
    public async Task TheShopHasLimitsAndTheKitOpensADoorWithItsReceiptOnly()
    {
        var player = await LogIn();
        await player.Add(HuntCoin, 200);
        // Row 2 can be bought once in a round and then answers 250. Row 6 can be bought twice,
        // after which the coins no longer pay for row 1, which gives 70.
        Assert.Equal((0, 250), (await Trade(2), await Trade(2)));
        Assert.Equal((0, 0, 70), (await Trade(6), await Trade(6), await Trade(1)));

        var diamonds = await player.Count(Diamonds);
        // A price beyond the player's diamonds gives 70 and a negative amount 301. The balance
        // check below also proves that neither changed the diamonds.
        Assert.Equal(70, await Code(player, TREASURE_HUNT_BUY_CASEPROP, new TreasureHuntBuyCasePropReqData(24, 20403, 9999)));
        Assert.Equal(301, await Code(player, TREASURE_HUNT_BUY_CASEPROP, new TreasureHuntBuyCasePropReqData(24, 20401, -1)));
        // Two pieces cost the 40 diamonds just added and bring 20 energy. Bought energy goes past
        // the 30 at which the returning energy stops.
        await player.Add(Diamonds, 40);
        await Ask<TreasureHuntBuyCasePropData>(player, TREASURE_HUNT_BUY_CASEPROP, new TreasureHuntBuyCasePropReqData(24, 20401, 2));
        Assert.Equal((diamonds, 50), (await player.Count(Diamonds), await player.Count(Energy)));

        // A query may carry cell states from the client. A door reported as finished this way must
        // stay closed until the kit is bought.
        TreasureHuntCaseUpdateData[] forged = [new(10, TreasureHuntGridStatus.OpenedAndFinished)];
        Assert.NotEqual(TreasureHuntGridStatus.OpenedAndFinished, Door(await Visit(player, forged)).state);
        await Purchase(player, Kit);
        Assert.Equal(TreasureHuntGridStatus.OpenedAndFinished, Door(await Visit(player)).state);
        // The tuple is evaluated from left to right, so the player has left floor 1 before the
        // second Visit. The kit opened the door of that floor and not the next one.
        Assert.Equal((2, TreasureHuntGridStatus.CanNotOpen), ((await Leave(player, 1)).floorId, Door(await Visit(player)).state));

        // What a round has sold out is not back on the next day.
        SkipDays(1);
        Assert.Equal(250, await Trade(2));

        Task<int> Trade(int row) => Code(player, TREASURE_HUNT_BUY_SHOP, new BuyShopReqData { activeId = 24, id = row });
    }

    private static async Task<bool> HasRedPoint(TestPlayer player)
    {
        var request = new OverAllActivityOpenStateReqData { actList = [new(24, (int)ActivityOpenStateType.TreasureHunt)] };
        var states = await Ask<List<OverAllActivityOpenStateRetDataConfig>>(player, ACTIVITY_GLOBAL_ACTOPENSTATE_CONFIG, request);
        return states[0].redPoint == 1;
    }

    /// <summary>
    /// Single makes the test fail when the goods are missing or listed twice.
    /// </summary>
    private static int Total(TreasureHuntConfigData hunt, int goods) => hunt.bagItemList.Single(item => item.itemId == goods).itemNum;

    /// <summary>
    /// The list may name the same goods more than once; the last entry is the final count.
    /// </summary>
    private static int Told(SelectShopData shop, int goods) => shop.changeItemList.Last(item => item.itemId == goods).itemNum;

    private static TreasureHuntCaseData Door(TreasureHuntConfigData hunt) =>
        hunt.caseDataList.Single(cell => cell.type == TreasureHuntGridType.LevelRewardDoor);

    private static Task<TreasureHuntConfigData> Visit(TestPlayer player, params TreasureHuntCaseUpdateData[] changes) =>
        Ask<TreasureHuntConfigData>(player, TREASURE_HUNT_QUERY_DATA, new TreasureHuntConfigReqData(24, 0, [.. changes]));

    private static Task<int> Use(TestPlayer player, TreasureHuntUseType use, int pos) =>
        Code(player, TREASURE_HUNT_OPEN_CASE, new TreasureHuntOpenCaseReqData(24, pos, use, []));

    private static Task<TreasureHuntConfigData> Take(TestPlayer player, int pos) =>
        Ask<TreasureHuntConfigData>(player, TREASURE_HUNT_GET_CASE_REWARD, new TreasureHuntGetRewardReqData(24, pos));

    private static Task<TreasureHuntConfigData> Leave(TestPlayer player, int floor) =>
        Ask<TreasureHuntConfigData>(player, TREASURE_HUNT_NEXT_FLOOR, new TreasureHuntNextFloorReqData(24, floor));

    /// <summary>
    /// The hammer opens a reward cell wherever it lies, so no path to it has to be cleared.
    /// </summary>
    private static async Task OpenCoins(TestPlayer player, TreasureHuntConfigData hunt) =>
        await Use(player, TreasureHuntUseType.Hammer, hunt.caseDataList.First(cell => cell.type == TreasureHuntGridType.Reward).pos);

    private static Task<MessageDataTemplate<TreasureHuntChallengeLevelFinishData>> Report(
        TestPlayer player, int pos, int good = 0, bool isNew = false, bool isSkipped = false) =>
        player.Send<TreasureHuntChallengeLevelFinishData>(TREASURE_HUNT_LEVEL_CHALLENGE, new TreasureHuntReqChallengeLevel
        {
            pos = pos,
            good = good,
            isNeedPower = isNew ? 1 : 0,
            fastSplicing = isSkipped ? 1 : 0,
            fightList = [Lilian],
        });

    /// <summary>Opens cells, and removes what is in the way, until this one is open.</summary>
    private static async Task Reach(TestPlayer player, int pos)
    {
        // Plenty of both goods is added so that the walk does not run dry on the way.
        await player.Add(Energy, 100);
        await player.Add(Hammer, 10);
        for (var cells = (await Visit(player)).caseDataList; cells[pos].state != TreasureHuntGridStatus.OpenedNotFinish;)
        {
            var canOpen = cells.FindAll(cell => TreasureHuntBoard.Allows(TreasureHuntUseType.Open, cell));
            var rivals = cells.FindAll(cell => cell.type == TreasureHuntGridType.ChallengeLevel);
            // Obstacles go first because they lock the cells around them. Next an opened rival is
            // hammered away; it cannot be the wanted one, since the loop ends as soon as that is
            // open. Otherwise the wanted cell is opened if it can be, or else the first one that
            // can, which widens the reachable area.
            if (cells.Find(cell => TreasureHuntBoard.Allows(TreasureHuntUseType.Clear, cell)) is { } obstacle)
                await Use(player, TreasureHuntUseType.Clear, obstacle.pos);
            else if (rivals.Find(cell => cell.state == TreasureHuntGridStatus.OpenedNotFinish) is { } other)
                await Use(player, TreasureHuntUseType.Hammer, other.pos);
            else
                await Use(player, TreasureHuntUseType.Open, (canOpen.Find(cell => cell.pos == pos) ?? canOpen[0]).pos);
            // Use returns just a code, so the board is read again before the next choice.
            cells = (await Visit(player)).caseDataList;
        }
    }

    private async Task<TestPlayer> LogInWithCharacter()
    {
        var player = await LogIn();
        // The character is sent as part of the player's goods, so that the Lilian named in Report
        // is one this player has.
        var sent = new GoodsSynSendInitSubData { charactorList = [new() { id = Lilian, avatarUnLockList = [0] }] };
        await player.Send<GoodsSynInitSubData>(PLAYER_GOODS_GOBAL, sent);
        return player;
    }
}
