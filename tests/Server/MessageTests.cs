/*
 * Rules that hold for messages of whatever feature are checked here: unknown paths, repeated
 * requests, malformed bodies and damaged configuration. The requests go through a logged-in
 * TestPlayer, whose Post takes a path and whose Send takes a message number. Where goods are at
 * stake, a count of the coins afterwards shows what was booked.
 */
using System.Text;
using Brenvale.Protocol;

namespace Brenvale.Server.Tests;

public sealed class MessageTests : ServerTest
{
    [Fact]
    public async Task AMessageThatNobodyServesSaysSo()
    {
        var player = await LogIn();
        Assert.Equal(NetWorkErrorCode.REGULAR_ERROR, (await player.Post("checkorder/no/such/message")).code);
    }

    [Fact]
    public async Task ARepeatedRequestGetsItsFirstReplyAndBooksNothing()
    {
        var player = await LogIn();
        var other = await LogIn("the device of another player");

        Assert.Equal(10, Counted(await player.Add(Goods.Coin, 10, "u1")));
        Assert.Equal(15, Counted(await player.Add(Goods.Coin, 5, "u2")));
        // The restart shows that replies outlive the server's memory. The repeated u1 gets 10, its
        // first reply, and not the present 15.
        Restart();
        Assert.Equal(10, Counted(await player.Add(Goods.Coin, 10, "u1")));
        Assert.Equal(15, await player.Count(Goods.Coin));
        // A uuid counts per player: the same u1 from another one is a new request and is booked.
        Assert.Equal(7, Counted(await other.Add(Goods.Coin, 7, "u1")));

        static int Counted(MessageDataTemplate<GoodsSynInitSubData> reply) => Assert.Single(reply.data!.initResourceBodyList).values;
    }

    [Fact]
    public async Task ARefusedRequestMayComeAgainUnderTheSameUuid()
    {
        var player = await LogIn();
        var cost = new GoodsSynCostData { costType = Goods.Coin, costNum = 20 };

        Assert.Equal(NetWorkErrorCode.USER_RESOURCE_NOTENOUGH,
            (await player.Post("checkorder/resource/operation?operation=10002", cost, "u1")).code);
        // This payment also uses u1, yet the cost sent below is not taken for its repeat, since it
        // is a different request. It is booked, and 30 - 20 leaves 10.
        await player.Add(Goods.Coin, 30, "u1");
        Assert.Equal(0, (await player.Post("checkorder/resource/operation?operation=10002", cost, "u1")).code);
        Assert.Equal(10, await player.Count(Goods.Coin));
    }

    [Fact]
    public async Task RubbishGetsAnErrorCodeAndChangesNothing()
    {
        var player = await LogIn();
        await player.Add(Goods.Coin, 10);
        // Each body must be refused as a whole: where a good entry stands beside a bad one, as 5
        // beside -1, the good one must not be booked either. The last body is well-formed JSON,
        // but 1,048,576 blanks make it too long.
        var bodies = new[]
        {
            "", "{", "null", "[]", "<html>", "\0\u00ff",
            """{"addResourceBodyList":null}""",
            """{"addResourceBodyList":[]}""",
            """{"addResourceBodyList":[{"type":2,"addValues":"5"}]}""",
            """{"addResourceBodyList":[{"type":2,"addValues":5},{"type":2,"addValues":-1}]}""",
            """{"addResourceBodyList":[{"type":2,"addValues":5},{"type":0,"addValues":5}]}""",
            """{"addResourceBodyList":[{"type":2,"addValues":1000000000}]}""",
            """{"addResourceBodyList":[{"type":2,"addValues":99999999999}]}""",
            """{"addResourceBodyList":[{"type":2,"addValues":5}],"id":""" + new string(' ', 1 << 20) + "1}",
        };
        foreach (var body in bodies)
        {
            var reply = await player.Send<object>(NetMessageId.PLAYER_GOODS_SYNGOODS, Encoding.UTF8.GetBytes(body));
            // The body is cut to 80 characters, or a failure on the last one would print a
            // megabyte.
            Assert.True(reply.code == NetWorkErrorCode.INVALID_PARAM, $"{reply.code} for {body[..Math.Min(body.Length, 80)]}");
        }
        Assert.Equal(10, await player.Count(Goods.Coin));
    }

    [Fact]
    public async Task StrayBlanksAndSlashesInAPathDoNoHarm()
    {
        var player = await LogIn();
        // The doubled slash and the encoded blank must still lead to the exchange of codes, which
        // answers 316 to this key.
        var reply = await player.Post("checkorder//usecodekey%20", new ExchangeCodeReq { codeKey = "no such code" });
        Assert.Equal(316, reply.code);
    }

    [Fact]
    public async Task TheCommonConfigurationComesFromTheRules()
    {
        Write("rules/CommonConfig.json", """{ "14": 3, "6": 0 } // tuned""");
        var player = await LogIn();
        var reply = await player.Send<List<CommonConfigItemData>>(NetMessageId.GAME_COMMON_CONFIG_MESSAGE);
        Assert.Equal([(14, 3), (6, 0)], reply.data!.Select(item => (item.id, item.value)));
    }

    [Fact]
    public async Task ADamagedRuleIsNamedAndTheGameGoesOn()
    {
        Write("rules/CommonConfig.json", "{ \"14\": ");
        var player = await LogIn();
        Assert.Equal(0, (await player.Send<List<CommonConfigItemData>>(NetMessageId.GAME_COMMON_CONFIG_MESSAGE)).code);
        // The reply above succeeds in spite of the broken file, so the log is where the damage
        // shows.
        Assert.True(Log.TryDequeue(out var line));
        Assert.Contains("CommonConfig.json", line);
    }
}
