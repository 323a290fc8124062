/*
 * Players exchange invitation codes here, and the tests check what the server answers and pays.
 * The constructor writes the calendar and the task table that the tests count on. CodeOf fetches a
 * player's own code, Bind enters it for another player, and Claim asks for the reward of a task,
 * which the server refuses until a bind has been made.
 */
using Brenvale.Protocol;

namespace Brenvale.Server.Tests;

public sealed class InviteTests : ServerTest
{
    private const int Coins = 2;

    public InviteTests()
    {
        Write("rules/Calendar.json", """{ "Invite": { "days": 3000, "pause": 10 } }""");
        // The pair in quotes is the reward as kind and count: "2,30" of task 1 is the 30 coins
        // that the host should own. Task 2 pays once the friend reaches level 10, and task 1001 is
        // claimed by the guest.
        WriteTable("InviteConfig_InviteConfigTaskData",
            [1, 1, "", 0, 2, 1, 0, "2,30", 0], [2, 1, "", 0, 4, 1, 10, "2,50", 0], [1001, 2, "", 0, 1, 1, 0, "2,500", 0]);
    }

    [Fact]
    public async Task BothPlayersAreRewardedOnce()
    {
        var (host, guest) = (await LogIn(), await LogIn("the device of the second player"));
        Assert.Equal(InviteCode.NotAllowed, await Claim(host, 1));

        Assert.Equal(0, await Bind(guest, await CodeOf(host)));

        int[] codes = [await Claim(host, 1), await Claim(host, 1), await Claim(guest, 1001), await Claim(guest, 1001)];
        Assert.Equal([0, InviteCode.RewardTaken, 0, InviteCode.RewardTaken], codes);
        Assert.Equal((30, 500), (await host.Count(Coins), await guest.Count(Coins)));
    }

    [Fact]
    public async Task AFriendsProgressIsRewardedFromTheNamedLevelOn()
    {
        var (host, guest) = (await LogIn(), await LogIn("the device of the second player"));
        await Bind(guest, await CodeOf(host));
        await guest.Store("levelCompleteStr", "9");
        Assert.Equal(InviteCode.NotAllowed, await Claim(host, 2));
        await guest.Store("levelCompleteStr", "10");
        Assert.Equal((0, 50), (await Claim(host, 2), await host.Count(Coins)));
    }

    [Fact]
    public async Task TheServerChecksEveryBind()
    {
        var (host, guest) = (await LogIn(), await LogIn("the device of the second player"));
        var veteran = await LogIn("the device of the third player");
        var code = await CodeOf(host);
        await veteran.Store("levelCompleteStr", "20");

        Assert.Equal(InviteCode.OwnCode, await Bind(host, code));
        Assert.Equal(InviteCode.UnknownCode, await Bind(guest, ""));
        Assert.Equal(InviteCode.NotAllowed, await Bind(veteran, code));
        // This bind must succeed for the next two checks: AlreadyBound needs an earlier bind of
        // the same player, and Mutual needs the guest to be tied to the host.
        Assert.Equal(0, await Bind(guest, code.ToLowerInvariant()));
        Assert.Equal(InviteCode.AlreadyBound, await Bind(guest, code));
        Assert.Equal(InviteCode.Mutual, await Bind(host, await CodeOf(guest)));

        // The calendar runs the activity for 3000 days, so day 3001 lies in the pause of 10. The
        // answer is Ended even for a made-up code.
        Clock.Now = new DateTimeOffset(2024, 1, 1, 0, 0, 0, TimeSpan.Zero).AddDays(3001);
        Assert.Equal(InviteCode.Ended, await Bind(host, "any"));
    }

    private static async Task<string> CodeOf(TestPlayer player) =>
        (await player.Send<ResInviteTaskData>(NetMessageId.INVITE_GET_TASK_REWARD_LIST, new ReqGetInviteTaskList(1))).data!.bindCode;

    private static async Task<int> Bind(TestPlayer player, string code) =>
        (await player.Send<ResBindData>(NetMessageId.INVITE_BIND_CODE, new ReqBindCode(1, code))).code;

    private static async Task<int> Claim(TestPlayer player, int task) =>
        (await player.Send<ResGetInviteData>(NetMessageId.INVITE_GET_REWARD, new ReqGetInviteReward(1, task))).code;
}
