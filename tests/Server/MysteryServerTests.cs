/*
 * Characters are sent on tasks that pay at once, and the tests check who may go and what is paid.
 * LogInWith gives a new player the named characters, Send builds the request for one task, and
 * State reads the day's tasks with the characters already sent. The rounding of rewards is tested
 * on the task's data alone, without a server.
 */
using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Server.Tests;

public sealed class MysteryServerTests : DrawTest
{
    private const int Levels = 1, Stars = 2, Notes = 701, Tokens = 901;

    [Fact]
    public async Task ACharacterGoesOnceADayAndPaysAtOnce()
    {
        var player = await LogInWith(1, 2);
        var sent = await Ask<MysteryDispatchData>(player, MYSTERY_DISPATCH, Send(1, 1), "once");
        Assert.Equal([(Tokens, 2), (Notes, 7)], sent.secretRewards.Single().rewardList.Select(item => (item.itemId, item.itemNum)));
        // The same uuid makes this a repeat of the first request, so the notes stay at 7 instead
        // of 14.
        await Ask<MysteryDispatchData>(player, MYSTERY_DISPATCH, Send(1, 1), "once");
        Assert.Equal(7, await player.Count(Notes));

        // Task 1 is done for the day, so even character 2, who has not gone yet, is turned away.
        // Naming character 2 twice for task 3 makes the request itself invalid.
        Assert.Equal(NetWorkErrorCode.MYSTERY_TASK_CLOSED, await Code(player, MYSTERY_DISPATCH, Send(1, 2)));
        Assert.Equal(NetWorkErrorCode.MYSTERY_CHARACTER_UNFIT, await Code(player, MYSTERY_DISPATCH, Send(2, 2)));
        Assert.Equal(NetWorkErrorCode.MYSTERY_TASK_CLOSED, await Code(player, MYSTERY_DISPATCH, Send(12, 2)));
        Assert.Equal(NetWorkErrorCode.INVALID_PARAM, await Code(player, MYSTERY_DISPATCH, Send(3, 2, 2)));

        SkipDays(1);
        var next = await State(player);
        Assert.Empty(next.fightedCharList);
        Assert.DoesNotContain(next.levelDataList, task => task.status == 1);
    }

    [Fact]
    public async Task SendingAllServesManyTasksBeforeItFillsThem()
    {
        var player = await LogInWith(1, 2, 5);
        await player.Add(Notes, 1000);
        await player.Add(Coins, 100000);
        Assert.Equal(0, await Code(player, CHARACTOR_LEVELUP_LIST, new ReqCharactorUpdateLevels { charId = 1, levels = 7 }));
        var all = new MysteryAutoDispatchReqData(Levels, [3, 2, 1], 0);
        var sent = await Ask<MysteryDispatchData>(player, MYSTERY_AUTO_DISPATCH, all);
        // Three characters serve tasks 3 and 1, and task 2 gets nobody. After that nobody is free
        // for the Stars tasks either, as both kinds draw on the same characters.
        Assert.Equal([3, 1], sent.secretRewards.Select(reward => reward.id));
        Assert.Equal(NetWorkErrorCode.MYSTERY_NOBODY_FREE, await Code(player, MYSTERY_AUTO_DISPATCH, all));
        Assert.Equal(NetWorkErrorCode.MYSTERY_NOBODY_FREE, await Code(player, MYSTERY_AUTO_DISPATCH, all with { secretId = Stars }));
    }

    [Fact]
    public void EachPartOfAVipPlayersRewardIsRoundedUp()
    {
        var task = new MysteryBattleItemData { vip = 25, rewardNumber1 = 3, rewardNumber2 = 4, rewardNumber3 = 5 };
        Assert.Equal((4, 3), (task.Raised(3, true), task.Raised(3, false)));
        // Each part is raised by 25 percent and rounded up: 3, 4 and 5 become 3.75, 5 and 6.25, so
        // 4, 5 and 7, together 16. Raising the sum of 12 at once would give 15.
        Assert.Equal((4 + 5, 4 + 5 + 7), (task.AddedBy(2, true), task.AddedBy(3, true)));
    }

    private static MysteryDispatchReqData Send(int task, params List<int> characters) => new(Levels, task, characters, 0);

    private async Task<TestPlayer> LogInWith(params List<int> characters)
    {
        var player = await LogIn();
        await player.Send<GoodsSynInitSubData>(PLAYER_GOODS_GOBAL, new GoodsSynSendInitSubData
        {
            charactorList = characters.ConvertAll(id => new CharactorSynSendData { id = id, avatarUnLockList = [0] }),
        });
        return player;
    }

    private static async Task<MysteryBattleData> State(TestPlayer player) =>
        (await Ask<MysteryConfigData>(player, MYSTERY_GLOBAL_CONFIG, new MysteryConfigReqData([Levels], 2))).secretList.Single();
}
