/*
 * Buys rows of the arena shop and checks the code, the price and the counters that come back. Buy
 * sends a row number with the number of ranks by which the player asks to lower the requirement.
 * Most of the tests first raise the rank with FightAll or add tokens, so that the one condition
 * under test is what decides.
 */
using Brenvale.Protocol;

namespace Brenvale.Server.Tests.Arena;

public sealed class ShopTests : ArenaServerTest
{
    /// <summary>
    /// Row numbers of the shop, not item numbers: the pieces sold in row 9 are counted as item 302.
    /// </summary>
    private const int CandyClock = 1, Lighthouse = 3, Bonbon = 7, SecondForm = 8, Piece = 9, Photo = 11;

    /// <summary>
    /// A refusal must cost nothing, so the 1000 tokens are counted again after it.
    /// </summary>
    [Theory]
    [InlineData(CandyClock, 1, NetWorkErrorCode.INVALID_PARAM)] // its rank was never lowered
    [InlineData(CandyClock, 0, NetWorkErrorCode.ARNEA_UNLOCKNEEDPLAYERRANKD)]
    [InlineData(5, 0, NetWorkErrorCode.GOODS_NOT_IN_SHOP_NOTENOUGH)] // of the next season
    [InlineData(Piece, 0, NetWorkErrorCode.GOODS_BUY_CHARACTOR_NOT_UNLOCKED)]
    public async Task WhatCannotBeBoughtIsRefused(int row, int down, int code)
    {
        var ada = await LogInWithTeam();
        await ada.Add(Token, 1000);
        Assert.Equal(code, (await Buy(ada, row, down)).code);
        Assert.Equal(1000, await ada.Count(Token));
    }

    [Fact]
    public async Task ARisingPlayerBuysTheSeasonsKitCharacterAndGoods()
    {
        var ada = await LogInWithTeam();
        // The battles lift the rank. Without them CandyClock is refused, as the cases above show.
        await FightAll(ada);
        await ada.Add(Token, 2000);
        // Tokens are plentiful here, so what is lacking is Token2, which the exchange then
        // supplies and the purchases use up.
        Assert.Equal(NetWorkErrorCode.ARNEA_TOKEN_NOT_ENOUGHT, (await Buy(ada, Lighthouse, 1)).code);
        var swap = await ada.Send<TokenExchangeToken2Res>(
            NetMessageId.ARENA_TOKEN_EXCHANGE_TOKEN2_MESSAGE, new ArenaTokenExchangeToken2Req(200));
        Assert.Equal(0, swap.code);
        // Order matters: Piece is refused to a player without its character, so Bonbon comes
        // first. The row stands on both sides of the comparison to make a failure name it.
        foreach (var row in new[] { CandyClock, Lighthouse, Bonbon, Piece, Photo })
            Assert.Equal((row, 0), (row, (await Buy(ada, row)).code));

        Assert.Equal((0, 1), (await ada.Count(Token2), await ada.Count(302)));
        Assert.Equal(NetWorkErrorCode.GOODS_BUY_TOTAL_COUNT_NOTENOUGH, (await Buy(ada, CandyClock)).code);
        Assert.Equal(NetWorkErrorCode.EXCHANGE_CHARACTOR_ERROR_4, (await Buy(ada, SecondForm)).code);
    }

    [Fact]
    public async Task AModelThatThePlayerHasFromElsewhereIsNotSold()
    {
        const int CraneModel = 5500, Crane = 4;
        var ada = await LogIn();
        // The crane is reported as unlocked before any purchase, so the shop has to count it as
        // sold although its own history is empty.
        await ada.Send<GoodsSynInitSubData>(
            NetMessageId.PLAYER_GOODS_GOBAL, new GoodsSynSendInitSubData { levelList = [new() { id = CraneModel, lockState = 1 }] });
        await GiveTeam(ada);
        await FightAll(ada);
        await ada.Add(Token2, 2000);
        Assert.Equal((NetWorkErrorCode.GOODS_BUY_TOTAL_COUNT_NOTENOUGH, 2000), ((await Buy(ada, Crane, 1)).code, await ada.Count(Token2)));
    }

    [Fact]
    public async Task TheSecondFormIsSoldOnlyToPlayersWhoHaveTheFirst()
    {
        const int Tier = 300, SecondPieces = 302;
        var ada = await LogInWithTeam();
        // Four days of battles, the season goods and 100 pieces meet the other conditions, which
        // leaves the missing first form as the reason for the refusal.
        for (var day = 0; day < 4; day++, Clock.Now += TimeSpan.FromDays(1)) await FightAll(ada);
        await ada.Add(Tier, 1);
        await ada.Add(SecondPieces, 100);
        Assert.Equal(NetWorkErrorCode.GOODS_BUY_CHARACTOR_NOT_UNLOCKED, (await Buy(ada, SecondForm)).code);
        Assert.Equal(100, await ada.Count(SecondPieces));
    }

    [Fact]
    public async Task WeeklyLimitsStartAgainOnMonday()
    {
        var ada = await LogInWithTeam();
        await ada.Add(Token, 1000);
        for (var i = 0; i < 5; i++) Assert.Equal(i + 1, (await Buy(ada, Photo)).data!.arenaShopClient!.exchangeOfweek);
        Assert.Equal(NetWorkErrorCode.GOODS_BUY_COUNT_NOTENOUGH, (await Buy(ada, Photo)).code);
        Clock.Now += TimeSpan.FromDays(7);
        // The sixth purchase works again after seven days, while the total goes on counting over
        // the weeks: 5 + 1 = 6.
        Assert.Equal(6, (await Buy(ada, Photo)).data!.arenaShopClient!.historyNum);
    }

    private static Task<MessageDataTemplate<ArenaShopExchangeData>> Buy(TestPlayer player, int row, int down = 0) =>
        player.Send<ArenaShopExchangeData>(NetMessageId.ARENA_NEW_SHOP_EXCHANGE_MESSAGE, new ArenaRequestShopExchangeReq(row, down));
}
