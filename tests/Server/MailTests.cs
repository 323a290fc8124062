/*
 * Mails are written as rules, fetched by a player and moved from state to state, and the tests
 * count the goods that this pays. Each test writes Mails.json before the login and collects by
 * posting a MailStatus with HAD_GOT. The item names in a message stand for kinds of goods: item_1
 * for diamonds, item_2 and bren_coin for coins, item_3 and TipsNum for tips.
 */
using System.Text.Json.Nodes;
using Brenvale.Protocol;

namespace Brenvale.Server.Tests;

public sealed class MailTests : ServerTest
{
    [Fact]
    public async Task AMailTakesOnlyKnownStatesAndPaysOnlyKnownGoods()
    {
        Write("rules/Mails.json", """
            [{ "id": 7, "message": { "type": 3, "items": { "item_1": "30", "item_x": "5", "item_2": "many" } } }]
            """);
        var player = await LogIn();
        Assert.Equal(NetWorkErrorCode.INVALID_PARAM, await Move("7", (RemoteMessageState)9));
        // No mail 8 exists, and one unknown id refuses the whole list, so mail 7 beside it stays
        // unpaid. Collected alone it pays 30, while item_x and the count "many" are passed over.
        Assert.Equal(NetWorkErrorCode.INVALID_PARAM, await Move("7,8", RemoteMessageState.HAD_GOT));
        Assert.Equal(0, await player.Count(Goods.Diamond));
        Assert.Equal((0, 30), (await Move("7", RemoteMessageState.HAD_GOT), await player.Count(Goods.Diamond)));

        async Task<int> Move(string ids, RemoteMessageState state) =>
            (await player.Post(AccountPaths.MailStatus, new MailStatus(ids, state))).code;
    }

    [Fact]
    public async Task AMailShowsInThePlayersLanguageAndPaysOnce()
    {
        Write("rules/Mails.json", """
            [{ "id": 7,
               "message": { "messageTitle": "Hello", "type": 3,
                 "items": { "item_1": "30", "bren_coin": "200", "AC_ICP": "1", "item_2": "-5" } },
               "languages": { "2": { "messageTitle": "你好" } } }]
            """);
        var player = await LogIn();

        var mail = Assert.Single((await player.Post<List<MailEntry>>(AccountPaths.Mails, new MailRequest(3))).data!);
        Assert.Equal(("7", RemoteMessageState.NOT_READ), (mail.id, mail.status));
        Assert.Equal("你好", (string?)JsonNode.Parse(mail.message)!["messageTitle"]);

        // HAD_READ after HAD_GOT is answered with 0 but must not set the mail back, or the next
        // HAD_GOT would pay again.
        foreach (var status in new[] { RemoteMessageState.HAD_GOT, RemoteMessageState.HAD_READ, RemoteMessageState.HAD_GOT })
            Assert.Equal(0, (await player.Post(AccountPaths.MailStatus, new MailStatus("7", status))).code);

        // A repeated collection succeeds too, but its reply names no ids, and the diamonds stay at
        // 30.
        Assert.Equal("",
            (await player.Post<MailStatus>(AccountPaths.MailStatus, new MailStatus("7", RemoteMessageState.HAD_GOT))).data!.ids);
        Assert.Equal(30, await player.Count(Goods.Diamond));
        Assert.Equal(200, await player.Count(Goods.Coin));
        mail = Assert.Single((await player.Post<List<MailEntry>>(AccountPaths.Mails, new MailRequest(0))).data!);
        Assert.Equal(RemoteMessageState.HAD_GOT, mail.status);
    }

    /// <summary>
    /// Type 3 adds: 100 coins and 7 make 107. Type 4 sets: 7 replaces the 100. A 0 under bren_coin
    /// is set as well, but a 0 under item_2 is ignored and leaves the 100.
    /// </summary>
    [Theory]
    [InlineData("""{ "type": 3, "itemsList": [{ "item_2": "7" }, { "TipsNum": 4 }] }""", 107, 4)]
    [InlineData("""{ "type": 4, "items": { "bren_coin": "7", "item_3": 4 } }""", 7, 4)]
    [InlineData("""{ "type": 4, "items": { "bren_coin": "0", "item_3": 4, "char_x": 1 } }""", 0, 4)]
    [InlineData("""{ "type": 4, "items": { "item_2": "0" } }""", 100, 0)] // the game takes a zero only for a stored name
    public async Task AMailAddsToWhatThePlayerOwnsAndARepairReplacesIt(string message, int coins, int tips)
    {
        Write("rules/Mails.json", $$"""[{ "id": 7, "message": {{message}} }]""");
        var player = await LogIn();
        await player.Add(Goods.Coin, 100);
        await player.Post(AccountPaths.MailStatus, new MailStatus("7", RemoteMessageState.HAD_GOT));
        Assert.Equal((coins, tips), (await player.Count(Goods.Coin), await player.Count(Goods.Tip)));
    }
}
