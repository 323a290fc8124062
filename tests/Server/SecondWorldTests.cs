/*
 * Plays levels of the second world and checks what their results pay: coins, a box, a prize wheel,
 * and stars that open gifts and the next city. The constructor lays small city and level tables
 * over the real ones before the first login starts the server. Each test then joins with one owned
 * character, sends results through Finish, and collects with Take, Spin or a request of its own.
 * The expected numbers come from the tables written here, so both must change together.
 */
using Brenvale.Protocol;

namespace Brenvale.Server.Tests;

public sealed class SecondWorldTests : ServerTest
{
    private const int FirstCity = 204;
    private const int SecondCity = 205;
    private const int FirstLevel = 9001;
    private const int SecondLevel = 9002;
    private const int ClosedLevel = 9003;
    private const int Pieces = 10;
    private const int Owned = 1;
    private const int Foreign = 2;

    public SecondWorldTests()
    {
        // The real tables come first, because the tables written below replace files of the same
        // name among them.
        UseGameTables();
        WriteTable("LevelConfig_Level", Level(FirstLevel), Level(SecondLevel), Level(ClosedLevel));
        WriteTable("LevelConfig_LevelCity",
            [FirstCity, "", 0, $"{FirstLevel}_{SecondLevel}", "", 0, ""], [SecondCity, "", 0, $"{ClosedLevel}", "", 0, ""]);
        // The first city has three gifts, at 5, 10 and 15 stars; the first of them holds two
        // goods, 500 of one and 20 of the other. The second city asks for 6 stars in the first,
        // which is three stars in both of its levels.
        WriteTable("WorldTwoLevelConfig_WorldTwoCity",
            [1, FirstCity, "", "", "5|10|15", "2,1101|701|109", "500,20|10|3"],
            [2, SecondCity, "3", $"{FirstCity},6", "5|10|15", "2|2|2", "1|1|1"]);
        WriteTable("WorldTwoLevelConfig_WorldTwoLevel",
            Scored(FirstLevel, FirstCity), Scored(SecondLevel, FirstCity), Scored(ClosedLevel, SecondCity));

        static object[] Level(int id) => [id, "", 0, 0, FirstCity, 1, 1, 0, Pieces, "", 0, "", 0, "", 0, "3"];
        // The row number is the level's last digit, so 9001 becomes row 1. The goals of 500, 600
        // and 700 are low enough for a result with all pieces placed to win three stars.
        static object[] Scored(int id, int city) =>
            [id - 9000, id, 0, city, 0, 0, 1, "1,300|2,300|3,600|4,300|5,300|6,300", 500, 600, 700, "", 0, "", ""];
    }

    [Fact]
    public async Task TheFirstThreeStarsPayCoinsABoxAndAWheelAndEverythingOnce()
    {
        var player = await Join();
        var result = (await Finish(player, FirstLevel)).data!;
        // An old star count of -1 means the level had no result before, which differs from a
        // result with 0 stars.
        Assert.Equal((-1, 3, 300, true, TreasureBoxState.Ready, TreasureBoxType.Blue, 8, TurntableButton.Free),
            (result.oldStar, result.newStar, result.coin, result.getCoin, result.getBox, result.boxType, result.turntableData.Count,
                result.buttonType));
        Assert.Equal(3, await player.Count(701));

        var coins = await player.Count(Goods.Coin);
        Assert.Equal(0, (await Take(player, GetLevelRewardType.AdCoin)).code);
        // The triple claim above has already paid 3 x 300 = 900 coins, so the plain claim for the
        // same coins is refused.
        Assert.Equal(246, (await Take(player, GetLevelRewardType.Coin)).code);
        Assert.Equal(coins + 900, await player.Count(Goods.Coin));
        Assert.Equal((TreasureBoxState.Taken, 1), Read((await Take(player, GetLevelRewardType.All)).data!));
        Assert.Equal(247, (await Take(player, GetLevelRewardType.TreasueBox)).code);
        // The box adds 200 coins to the 900, and 5 of goods 701 to the 3 that came with the
        // result.
        Assert.Equal((coins + 1100, 8), (await player.Count(Goods.Coin), await player.Count(701)));

        var again = (await Finish(player, FirstLevel)).data!;
        Assert.Equal((3, 0, TreasureBoxState.Taken, 0), (again.oldStar, again.coin, again.getBox, again.turntableData.Count));

        static (TreasureBoxState, int) Read(GetLevelRewardData data) => (data.getBox, data.blueBoxTimes);
    }

    [Theory]
    [InlineData(true, 900)]
    [InlineData(false, 300)]
    public async Task AMonthCardTriplesTheCoinsWithoutAVideo(bool hasCard, int paid)
    {
        const int MonthCard = 9;
        var player = await Join();
        // Both cases claim with isVip set, but only one has a receipt for the card. The player's
        // own word therefore pays 300, and the card on record pays 900.
        if (hasCard) await player.Send<object>(NetMessageId.RECEIPT_BOOK, new ReceiptData("the month card", MonthCard));
        await Finish(player, FirstLevel);
        // Counted after the result, so that the difference is what the claim alone pays.
        var coins = await player.Count(Goods.Coin);
        await Take(player, GetLevelRewardType.Coin, isVip: 1);
        Assert.Equal(coins + paid, await player.Count(Goods.Coin));
    }

    [Fact]
    public async Task WhatAResultLeavesIsPaidByTheNextAndASkipRepeatsTheBestBuilding()
    {
        var player = await Join();
        // A skip repeats an earlier result, so it is refused while the level has none.
        Assert.Equal(NetWorkErrorCode.INVALID_PARAM, (await Finish(player, FirstLevel, isSkipped: true)).code);
        var built = (await Finish(player, FirstLevel)).data!;
        var coins = await player.Count(Goods.Coin);
        var skipped = (await Finish(player, FirstLevel, isSkipped: true)).data!;
        Assert.InRange(skipped.score, built.score - 1, built.score + 1);
        Assert.Equal((1250, 0), (skipped.operateScore, skipped.isBreaking));
        // The first result was never collected. Its 300 coins and the 200 from its box arrive with
        // the next result, and the skip earns no coins itself, as all stars are already won.
        Assert.Equal(coins + 300 + 200, await player.Count(Goods.Coin));
    }

    [Fact]
    public async Task AWorseResultTakesNothingAway()
    {
        var player = await Join();
        var best = (await Finish(player, FirstLevel)).data!;
        var worse = (await Finish(player, FirstLevel, placements: 1)).data!;
        Assert.Equal((3, 0, 3), (worse.oldStar, worse.newStar, worse.totalStar));
        // The reply keeps the best building score after a worse result, so a client that shows it
        // does not see the record fall.
        Assert.Equal((false, 0, best.operateScore), (worse.newScore, worse.isBreaking, worse.operateScore));

        var again = (await Finish(player, FirstLevel)).data!;
        // The same result once more equals the record, and an equal score does not count as a new
        // one.
        Assert.Equal((3, 0, false, 0), (again.oldStar, again.coin, again.newScore, again.isBreaking));
    }

    [Theory]
    [InlineData(ClosedLevel, Owned, Pieces)]
    [InlineData(FirstLevel, Foreign, Pieces)]
    [InlineData(FirstLevel, Owned, Pieces + 1)]
    [InlineData(FirstLevel, Owned, -1)]
    [InlineData(FirstLevel, 0, Pieces)]
    public async Task AnImpossibleResultIsRefused(int level, int character, int placements)
    {
        var player = await Join();
        // The cases are, in order, a level in a city that is still locked, a character the player
        // never reported, one piece more than the level has, a negative count, and a team of
        // nobody.
        Assert.Equal(NetWorkErrorCode.INVALID_PARAM, (await Finish(player, level, character, placements)).code);
    }

    [Fact]
    public async Task StarsOpenGiftsOnceAndTheNextCity()
    {
        var player = await Join();
        await Finish(player, FirstLevel);
        // One level gives 3 stars, short of the 5 for the gift and of the 6 for the city.
        Assert.Equal(NetWorkErrorCode.INVALID_PARAM, (await Gift()).code);
        Assert.Equal(NetWorkErrorCode.BUSINESS_ERROR, await Open());

        await Finish(player, SecondLevel);
        var photos = await player.Count(Goods.Photo);
        // The two calls run from left to right, so the first is paid and the second finds the gift
        // taken.
        Assert.Equal((0, 245), ((await Gift()).code, (await Gift()).code));
        Assert.Equal(photos + 20, await player.Count(Goods.Photo));
        Assert.Equal(0, await Open());

        var list = (await player.Send<ListCityData>(NetMessageId.WORLD2_GETCITY_LIST, new ReqGetCityById())).data!;
        Assert.Equal([(FirstCity, 6), (SecondCity, 0)], list.cityData!.Select(city => (city.id, city.cityLevels.Sum(level => level.star))));

        Task<MessageDataTemplate<CityGiftPackData>> Gift() =>
            player.Send<CityGiftPackData>(NetMessageId.WORLD2_GETCITY_GIFTPACK, new ReqGetCityGiftPack { cityId = FirstCity, giftId = 1 });
        async Task<int> Open() => (await player.Send<UnlockSecondCityData>(
            NetMessageId.WORLD2_UNLOCK_CITY, new ReqUnlockSecondCity { type = 2, cityId = SecondCity })).code;
    }

    /// <param name="terms">Their kinds and what they ask for.</param>
    [Theory]
    [InlineData("1", "1", NetWorkErrorCode.OK)]
    [InlineData("1|3", "2|204,6", NetWorkErrorCode.BUSINESS_ERROR)]
    [InlineData("1|3", "1|204,7", NetWorkErrorCode.BUSINESS_ERROR)]
    [InlineData("3", "204", NetWorkErrorCode.BUSINESS_ERROR)]
    [InlineData("9|x", "1|y", NetWorkErrorCode.OK)]
    public async Task ACityOpensOnceAllItsTermsAreMet(string terms, string values, int code)
    {
        // Replaces the city table from the constructor. This has to happen before Join, whose
        // login starts the server.
        WriteTable("WorldTwoLevelConfig_WorldTwoCity",
            [1, FirstCity, "", "", "5", "2", "500"], [2, SecondCity, terms, values, "5", "2", "1"]);
        var player = await Join();
        foreach (var level in new[] { FirstLevel, SecondLevel }) await Finish(player, level);
        // The player holds 6 stars in city 204. That meets "204,6" but not "204,7", and one unmet
        // term refuses the city even when the other is met. A star term without its count also
        // refuses, while the kinds 9 and x are passed over and keep nothing closed.
        Assert.Equal(code, (await player.Send<UnlockSecondCityData>(
            NetMessageId.WORLD2_UNLOCK_CITY, new ReqUnlockSecondCity { type = 2, cityId = SecondCity })).code);
    }

    [Fact]
    public async Task TheFirstSpinOfAWheelIsFreeAndTheSecondNeedsItsWholePrice()
    {
        const int price = 200;
        var player = await Join();
        await Finish(player, FirstLevel);
        // The free spin cannot be claimed as a video. That refusal does not use it up, as the
        // plain spin right after it succeeds.
        Assert.Equal((NetWorkErrorCode.INVALID_PARAM, 0), (await Code(isVideo: true), await Code()));
        await player.Add(Goods.Coin, price);
        // Adding the price first makes sure there is something to spend; what remains is 199, one
        // coin short.
        await player.Spend(Goods.Coin, await player.Count(Goods.Coin) - (price - 1));
        Assert.Equal(NetWorkErrorCode.USER_RESOURCE_NOTENOUGH, await Code());

        async Task<int> Code(bool isVideo = false) => (await Spin<object>(player, isVideo)).code;
    }

    [Fact]
    public async Task AWheelGivesEachSlotOnceForRisingPrices()
    {
        var player = await Join();
        Assert.Equal(NetWorkErrorCode.INVALID_PARAM, (await Turn()).code);
        await Finish(player, FirstLevel);
        var (first, second) = ((await Turn()).data!, (await Turn(isVideo: true)).data!);
        // Each reply names the price of the spin after it: 200 following the free one, then 300,
        // although the second was taken by video.
        Assert.Equal((TurntableButton.PaidOrVideo, 200, 300),
            (first.buttonType, first.consumeRewardList[0].itemNum, second.consumeRewardList[0].itemNum));

        await player.Add(Goods.Coin, 300);
        await player.Add(Goods.Diamond, 100);
        var won = new HashSet<int> { first.turntableId, second.turntableId };
        for (var spin = 3; spin <= 8; spin++) won.Add((await Turn()).data!.turntableId);
        // The set drops repeated slots, so a count of 8 proves that no slot came twice. The ninth
        // spin finds the wheel empty.
        Assert.Equal((8, NetWorkErrorCode.INVALID_PARAM), (won.Count, (await Turn()).code));
        var list = (await player.Send<ListCityData>(NetMessageId.WORLD2_GETCITY_LIST, new ReqGetCityById())).data!;
        Assert.Empty(list.turntableData);

        Task<MessageDataTemplate<TurntableDataReceive>> Turn(bool isVideo = false) => Spin<TurntableDataReceive>(player, isVideo);
    }

    private static Task<MessageDataTemplate<T>> Spin<T>(TestPlayer player, bool isVideo = false) => player.Send<T>(
        NetMessageId.WORLD2_TURNTABLE_DATARECEIVE, new ReqTurntableDataReceive { type = isVideo ? 1 : 0, turnTableType = 1 });

    /// <summary>
    /// By default a full result with the owned character. A character of 0 sends an empty team, and
    /// placements go out as superCombo.
    /// </summary>
    private static Task<MessageDataTemplate<ChallengeLevelData>> Finish(
        TestPlayer player, int level, int character = Owned, int placements = Pieces, bool isSkipped = false) =>
        player.Send<ChallengeLevelData>(NetMessageId.WORLD2_CHALLENGE_LEVEL2, new ReqChallengeLevel
        {
            levelId = level,
            fightList = character > 0 ? [character] : [],
            superCombo = placements,
            fastSplicing = isSkipped ? 1 : 0,
        });

    private static Task<MessageDataTemplate<GetLevelRewardData>> Take(TestPlayer player, GetLevelRewardType type, int isVip = 0) =>
        player.Send<GetLevelRewardData>(
            NetMessageId.WORLD2_GET_LEVEL_REWARD, new ReqGetLevelReward { levelId = FirstLevel, type = type, isVip = isVip });

    private async Task<TestPlayer> Join()
    {
        var player = await LogIn();
        // Reports character 1 as owned, which results need. Character 2 is left out, so that a
        // test can use it as a foreign one.
        var sent = new GoodsSynSendInitSubData { charactorList = [new() { id = Owned, avatarUnLockList = [0] }] };
        await player.Send<GoodsSynInitSubData>(NetMessageId.PLAYER_GOODS_GOBAL, sent);
        return player;
    }
}
