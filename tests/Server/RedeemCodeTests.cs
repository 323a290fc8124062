/*
 * Redeems codes on a test server whose rules each test writes itself, before its players log in. A
 * code can come in as a game message or through the verify address, and the tests show that both
 * draw on the same record of who has used it. Expiry is tested by moving the server's clock.
 */
using Brenvale.Protocol;

namespace Brenvale.Server.Tests;

public sealed class RedeemCodeTests : ServerTest
{
    [Fact]
    public async Task ACodeIsValidUntilItsVeryLastMoment()
    {
        Write("rules/RedeemCodes.json", """{ "SPRING": { "goods": { "1": 20 }, "until": "2030-06-01T00:00:00Z" } }""");
        // Two players are needed, because a code that the first has already redeemed would be
        // refused to them for that reason and not for its age.
        var (punctual, late) = (await LogIn(), await LogIn("the device of a late player"));
        Clock.Now = new DateTimeOffset(2030, 6, 1, 0, 0, 0, TimeSpan.Zero);
        Assert.Equal(0, await Redeem(punctual, "SPRING"));
        // The moment of "until" itself still counts, and a single millisecond later is too late.
        Clock.Now += TimeSpan.FromMilliseconds(1);
        Assert.Equal(RedeemRefusal.Expired, await Redeem(late, "SPRING"));
    }

    [Fact]
    public async Task ACodeGivesItsGoodsOnceAPlayer()
    {
        // SUMMER and AUTUMN share a group, FIRST is for one player in all, and OLD has expired by
        // the test's clock.
        Write("rules/RedeemCodes.json", """
            { "SUMMER": { "goods": { "1": 20 }, "level": 847, "group": "2030" },
              "AUTUMN": { "goods": { "1": 20 }, "group": "2030" },
              "FIRST": { "goods": { "2": 7 }, "players": 1 },
              "OLD": { "goods": { "1": 20 }, "until": "2030-01-01" } }
            """);
        var player = await LogIn();
        var other = await LogIn("the device of another player");

        // The space and the small letters show that a code is found however it is typed in these
        // respects.
        var reply = await player.Send<ExchangeCodeResData>(NetMessageId.COMMON_EXCHANGE_CODE, new ExchangeCodeReq { codeKey = " summer" });
        // The first reward is 20 of goods 1, the second is level 847.
        Assert.Equal([(1, 1, 20), (2, 847, 1)],
            reply.data!.rewardList.Select(reward => (reward.rewardType, reward.typeId, reward.typeValue)));
        Assert.Equal((Goods.Diamond, 20), reply.data.changeItemList.Select(item => (item.itemId, item.itemNum)).Single());

        // In order: already redeemed by this player, another code of its group redeemed, expired,
        // and empty. The first two rely on the request above.
        Assert.Equal((317, 318, 321, 316), (
            await Redeem(player, "SUMMER"), await Redeem(player, "AUTUMN"), await Redeem(player, "OLD"), await Redeem(player, "")));
        Assert.Equal("""{"level":0,"items":{"2":7}}""",
            (await other.Post<CodeVerifyData>("checkorder/code/verify?code=first")).data!.content);
        // The other player took the only place through the verify address, so this one is refused
        // both ways, each with a code of its own.
        Assert.Equal((320, NetWorkErrorCode.CODE_USED),
            (await Redeem(player, "FIRST"), (await player.Post("checkorder/code/verify?code=first")).code));
        // The refused attempts have added nothing, and the goods from the verify address have
        // reached the other player's account.
        Assert.Equal((20, 7), (await player.Count(Goods.Diamond), await other.Count(Goods.Coin)));

        // A game that was killed before it heard the reply learns of the level at its next login.
        var login = await player.Send<GoodsSynInitSubData>(NetMessageId.PLAYER_GOODS_GOBAL, new GoodsSynSendInitSubData());
        Assert.Contains(login.data!.levelList, level => level.id == 847);
    }

    /// <summary>
    /// Gives the reply's code, which is 0 when the goods were granted.
    /// </summary>
    private static async Task<int> Redeem(TestPlayer player, string code) =>
        (await player.Send<object>(NetMessageId.COMMON_EXCHANGE_CODE, new ExchangeCodeReq { codeKey = code })).code;
}
