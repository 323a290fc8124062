/*
 * Checks that achievements pay once, and only when the save on the server shows that the goal was
 * reached. The first test writes small tables of its own, uploads save values, claims by id and
 * then asks who was first; the second uses the game's tables and raises its level through
 * receipts. City achievements are claimed with operation 10005 and a number, system achievements
 * with 10004 and a text of achievement and level, such as "1_2".
 */
using Brenvale.Protocol;

namespace Brenvale.Server.Tests;

public sealed class AchievementTests : ServerTest
{
    private const string Operation = "checkorder/resource/operation?operation=";

    [Fact]
    public async Task AnAchievementPaysOnceWhenItIsReachedAndNotesWhoWasFirst()
    {
        // Row 1 brings 20 diamonds and 500 coins, row 2 brings 5 diamonds.
        WriteTable("Achievement_AchieveRewardInfo", [1, "", "1_20,2_500,3_9"], [2, "", "1_5"]);
        WriteTable("Achievement_CityAchievement", [1005, "", 3, 0, "7_0_8", "", 1, 1], [1006, "", 9, 0, "", "", 9, 2]);
        // The lists run by level. Level 2 needs 50 and pays reward row 2, so a saved 50 is enough
        // for "1_2" but not for "1_3", which needs 100.
        WriteTable("Achievement_SysAchievement", [1, 0, 0, "10_50_100", "", "", "1_2_1", ""]);
        var player = await LogIn();
        var other = await LogIn("the device of another player");

        await player.Post(AccountPaths.Save, new SaveUpload([new("cityAchieveBase_1005", "7"), new("levelCompleteStr", "50")]));
        (int, int?) refused = (NetWorkErrorCode.BUSINESS_ERROR, null);
        Assert.Equal(refused, await Claim("10005", new SendCityAchievementUserDiamondData { id = 1005 }));
        Assert.Equal(refused, await Claim("10005", new SendCityAchievementUserDiamondData { id = 1006 }));
        Assert.Equal(refused, await Claim("10004", new SendSysAchievementUserDiamondData { id = "1_3" }));
        Assert.Equal(NetWorkErrorCode.BUSINESS_ERROR, (await player.Post("checkorder/rank/insert?id=1005")).code);

        // The other player reaches the goal too, or could not be noted as second below.
        foreach (var each in new[] { player, other })
            await each.Post(AccountPaths.Save, new SaveUpload([new("cityAchieveBase_1005", "8,7")]));
        Assert.Equal((0, 20), await Claim("10005", new SendCityAchievementUserDiamondData { id = 1005 }));
        Assert.Equal((NetWorkErrorCode.City_Achievement_Reward, 20),
            await Claim("10005", new SendCityAchievementUserDiamondData { id = 1005 }));
        // The reply carries the balance and not the payment: 20 from the city plus 5 gives 25, and
        // a repeated claim shows the same 25 with its error code.
        Assert.Equal((0, 25), await Claim("10004", new SendSysAchievementUserDiamondData { id = "1_2" }));
        Assert.Equal((NetWorkErrorCode.Sys_Achievement_Reward, 25),
            await Claim("10004", new SendSysAchievementUserDiamondData { id = "1_2" }));
        foreach (var unknown in (string[])["1_9", "9_1"])
            Assert.Equal(refused, await Claim("10004", new SendSysAchievementUserDiamondData { id = unknown }));
        Assert.Equal(NetWorkErrorCode.INVALID_PARAM, (await player.Post("checkorder/rank/insert?id=first")).code);
        Assert.Equal(500, await player.Count(Goods.Coin));
        Assert.Equal(1, await player.Count(Goods.Tip));

        var start = Clock.Now;
        Assert.Equal([1, start.ToUnixTimeSeconds()], (await player.Post<List<long>>("checkorder/rank/insert?id=1005")).data!);
        Clock.Now += TimeSpan.FromMinutes(1);
        Assert.Equal(2, (await other.Post<List<long>>("checkorder/rank/insert?id=1005")).data![0]);
        // Asking again a minute later gives the first place and the first time, so a repeated
        // insert does not move the entry.
        Assert.Equal([1, start.ToUnixTimeSeconds()], (await player.Post<List<long>>("checkorder/rank/insert?id=1005")).data!);

        // A refused claim may come without data, which gives null for the diamonds, as in the
        // expected refusal above.
        async Task<(int, int?)> Claim(string operation, object request)
        {
            var reply = await player.Post<RewardedGoodsData>(Operation + operation, request);
            return (reply.code, reply.data?.diamond);
        }
    }

    [Fact]
    public async Task EachLargePurchaseRaisesThePatronsLevelUntilTheThird()
    {
        const int LargeProduct = 4;
        UseGameTables();
        var player = await LogIn();
        Assert.Equal(NetWorkErrorCode.BUSINESS_ERROR, await Claim(1));
        // Each receipt has its own order text. The fourth purchase goes beyond the last level, and
        // level 3 can still be claimed just once.
        for (var purchase = 1; purchase <= 4; purchase++)
            await player.Send<object>(NetMessageId.RECEIPT_BOOK, new ReceiptData($"order {purchase}", LargeProduct));
        Assert.Equal((0, NetWorkErrorCode.Sys_Achievement_Reward), (await Claim(3), await Claim(3)));

        async Task<int> Claim(int level) =>
            (await player.Post(Operation + "10004", new SendSysAchievementUserDiamondData { id = $"7_{level}" })).code;
    }
}
