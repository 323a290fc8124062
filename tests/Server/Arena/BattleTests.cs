/*
 * Checks single battles against the server: who is matched, what a fight costs and pays, and how
 * opponents are changed and tickets bought. A match only opens a battle and can be asked for
 * again, while the fight takes the ticket and closes it. The tests therefore read the player's
 * counts between these steps. Each test logs in its own player, who starts with 15 tickets.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server.Tests.Arena;

public sealed class BattleTests : ArenaServerTest
{
    [Fact]
    public async Task TheFirstBattleIsWonWithALentCharacter()
    {
        var ada = await LogInWithTeam();
        var before = await Read(ada);
        var match = (await Match(ada, isInGuide: true)).data!;
        Assert.Equal((6, 15), (match.charactorId, before.arenaResource!.challengeTimeLeft));

        var result = (await Fight(ada)).data!;
        Assert.Equal((true, 20, 5, 2), (result.win, result.addScore, result.addToken, result.weekMaxTier));
        Assert.True(result.myMatchScore!.totalScore > result.opponentMatchScore!.totalScore);

        // The team of the new rank comes on top of the result's total.
        Assert.Equal(result.token + 10, await ada.Count(Token));
        // The same guide flag no longer brings character 6, so the loan depends on this being the
        // first battle and not on the flag alone.
        Assert.NotEqual(6, (await Match(ada, isInGuide: true)).data!.charactorId);
    }

    /// <summary>
    /// A player has only one first battle, so eight devices give eight samples. Equal totals are
    /// allowed, because a tie counts as won.
    /// </summary>
    [Fact]
    public async Task TheFirstOpponentIsNeverTheStrongerOne()
    {
        for (var i = 0; i < 8; i++)
        {
            var player = await LogInWithTeam($"the device of player {i} of 8");
            await Match(player, isInGuide: true);
            var result = (await Fight(player)).data!;
            Assert.InRange(result.opponentMatchScore!.totalScore, 1, result.myMatchScore!.totalScore);
        }
    }

    /// <summary>
    /// The match has to outlive a restart: the second request meets the same opponent, reports a
    /// ticket as set aside already (0, then 1), and still leaves all 15 tickets in place.
    /// </summary>
    [Fact]
    public async Task OnlyTheBattleTakesTheTicketAndTheSkipCard()
    {
        var ada = await LogInWithTeam();
        await ada.Add(SkipCard, 2);
        var first = (await Match(ada)).data!;
        Restart();
        var again = (await Match(ada)).data!;
        Assert.Equal((0, 1), (first.preCostTickNum, again.preCostTickNum));
        Assert.Equal(first.opponentArena!.userId, again.opponentArena!.userId);
        Assert.Equal(15, (await Read(ada)).arenaResource!.challengeTimeLeft);

        // The game ended before the first battle could begin, so its card comes back with the match.
        await UseCard();
        // The player had 2 cards and used 1. The new match reports the total after the return, 2,
        // and not the 1 card that came back.
        var card = Assert.Single((await Match(ada)).sideTotals!);
        Assert.Equal((SkipCard, 2), (card.itemId, card.itemNum));

        // Two uses before one fight cost a single card, 2 - 1 = 1, and the fight takes one ticket,
        // 15 - 1 = 14.
        for (var i = 0; i < 2; i++) await UseCard();
        await Fight(ada);
        Assert.Equal((14, 1), ((await Read(ada)).arenaResource!.challengeTimeLeft, await ada.Count(SkipCard)));
        // The fight has closed the match, so a second one has nothing to settle.
        Assert.Equal(NetWorkErrorCode.INVALID_PARAM, (await Fight(ada)).code);

        Task UseCard() => ada.Send<UsePackItemData>(NetMessageId.USE_PACK_ITEM, new UsePackItemRequest(SkipCard, 1));
    }

    /// <summary>
    /// Fifteen tickets give fifteen results. Both totals must be the sum of their three parts, and
    /// the player wins on equal totals, so 80 against 80 is a win.
    /// </summary>
    [Fact]
    public async Task EveryResultFollowsFromItsScores()
    {
        var ada = await LogInWithTeam();
        var results = await FightAll(ada);
        Assert.Equal(15, results.Count);
        Assert.Contains(results, result => result.win);
        foreach (var result in results)
        {
            var (own, other) = (result.myMatchScore!, result.opponentMatchScore!);
            Assert.All(new[] { own, other }, side => Assert.Equal(side.totalScore, side.charactorScore + side.modelScore + side.timeScore));
            Assert.Equal(result.win, own.totalScore >= other.totalScore);
        }

        Assert.Equal(NetWorkErrorCode.Arnea_Challenge_EMPTY, (await Match(ada)).code);
    }

    /// <summary>
    /// The first fight gives the value without a pet, 0, so that the second one proves the change
    /// came from unlocking the cat with its 10 pieces.
    /// </summary>
    [Fact]
    public async Task ThePlayersPetComesAlong()
    {
        const int petPieces = 3001, cat = 1;
        var ada = await LogInWithTeam();
        await Match(ada);
        Assert.Equal(0, (await Fight(ada)).data!.myMatchScore!.pet);

        await ada.Add(petPieces, 10);
        await ada.Send<PetUnlockData>(NetMessageId.PET_SYNTHESID, new PetUnLockReq(cat));
        await Match(ada);
        Assert.Equal(cat, (await Fight(ada)).data!.myMatchScore!.pet);
    }

    /// <summary>
    /// The four changes cost 0 + 200 + 400 + 800 = 1400 coins, which the 1500 added here cover. The
    /// fifth is therefore refused for the count and not for the price.
    /// </summary>
    [Fact]
    public async Task TheFirstChangeOfTheOpponentIsFreeAndThreeMoreCostCoins()
    {
        var ada = await LogInWithTeam();
        await ada.Add(Coin, 1500);
        var coins = await ada.Count(Coin);
        var met = new List<int> { (await Match(ada)).data!.opponentArena!.userId };
        foreach (var price in new[] { 0, 200, 400, 800 })
        {
            met.Add((await Change()).data!.opponent!.userId);
            // The expected balance is lowered inside the assertion, so each round compares with
            // what the earlier changes left.
            Assert.Equal(coins -= price, await ada.Count(Coin));
        }

        Assert.Equal(NetWorkErrorCode.ARNEA_SWITCH_NO_TIMES, (await Change()).code);
        // The list holds five opponents, the matched one and four changes. Only the first four
        // have to differ.
        Assert.Equal(4, met.Take(4).Distinct().Count());

        Task<MessageDataTemplate<ArenaSwitchOpponentData>> Change() =>
            ada.Send<ArenaSwitchOpponentData>(NetMessageId.ARENA_REFRESH_OPPONENT_MESSAGE);
    }

    /// <summary>
    /// The refusal codes tell the stages apart: no coins at first, then the daily limit after three
    /// tickets. With the month card the limit gives way to a lack of diamonds, so the two extra
    /// tickets have another currency.
    /// </summary>
    [Fact]
    public async Task ThreeMoreTicketsAreSoldADayAndTwoMoreWithAMonthCard()
    {
        const int MonthCard = 9;
        var ada = await LogInWithTeam();
        Assert.Equal(NetWorkErrorCode.USER_RESOURCE_NOTENOUGH, await Buy());
        await ada.Add(Coin, 6000);
        for (var ticket = 1; ticket <= 3; ticket++) Assert.Equal(0, await Buy());
        Assert.Equal(NetWorkErrorCode.Arnea_Challenge_EMPTY, await Buy());

        await ada.Send<object>(NetMessageId.RECEIPT_BOOK, new ReceiptData("card", MonthCard));
        Assert.Equal(NetWorkErrorCode.USER_DIAMOND_NOTENOUGH, await Buy());
        await ada.Add(Goods.Diamond, 50);
        Assert.Equal((0, 0), (await Buy(), await Buy()));
        // The tuple is evaluated from left to right, so the count is read after the refused
        // purchase and shows 3 + 2 = 5 without it.
        Assert.Equal((NetWorkErrorCode.Arnea_Challenge_EMPTY, 5), (await Buy(), (await Read(ada)).arenaResource!.buyChallengeTime));

        async Task<int> Buy() => (await ada.Send<object>(NetMessageId.ARENA_REQUEST_BYBATTLETICKET_MESSAGE, "{}"u8.ToArray())).code;
    }

    [Fact]
    public async Task BattlesBringPhotosUntilEveryCityIsOpen()
    {
        var ada = await LogInWithTeam();
        Assert.NotEqual(0, (await Read(ada)).photoMax);
        Restart();
        var cities = new DesignTables(Path.Combine(Folder, "tables"), Assert.Fail).Rows<LevelConfig_LevelCity>();
        // The marks go straight into the data folder, past the server, one for each city row. The
        // block disposes of the database before the next request is sent.
        using (var data = Database.Open(Path.Combine(Folder, "data"), Log.Enqueue))
        {
            var marks = new Marks(data, ada.Login.UserId, Clock.Now);
            cities.ForEach(city => marks.Make($"city/{city.Id}"));
        }

        // With no city left to open, the maximum falls to 0 and a fight adds no photo, neither in
        // its result nor in the player's goods.
        Assert.Equal(0, (await Read(ada)).photoMax);
        var photos = await ada.Count(Goods.Photo);
        await Match(ada);
        Assert.Equal((0, photos), ((await Fight(ada)).data!.rewardPhotoTime, await ada.Count(Goods.Photo)));
    }
}
