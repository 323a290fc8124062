/*
 * Checks that medals and task progress follow the server's own records, such as booked characters
 * and receipts, and not the numbers a client claims. Each test sends a claim or a report that
 * disagrees with those records and looks at the code or the count that results.
 */
using Brenvale.Protocol;

namespace Brenvale.Server.Tests;

/// <summary>What the server has its own records of, it does not take from the game's save or reports.</summary>
public sealed class ProgressClaimTests : ServerTest
{
    private const int Windmill = 7;

    public ProgressClaimTests() => UseGameTables();

    [Theory]
    [InlineData("4_1", "AchiBabyControlStateKey")]
    [InlineData("5_1", "AchiFashionPersonStateKey")]
    public async Task CharacterMedalsFollowTheBookedCharacters(string medal, string counter)
    {
        var player = await LogIn();
        // The save claims 99 but nothing is booked, so the medal is refused. Below it is the other
        // way round: the save says 0 and seven booked characters earn the medal.
        await player.Store(counter, "99");
        Assert.Equal(NetWorkErrorCode.BUSINESS_ERROR, await Claim());

        await player.Store(counter, "0");
        await player.Send<object>(NetMessageId.PLAYER_GOODS_GOBAL, new GoodsSynSendInitSubData
        {
            charactorList = [.. Enumerable.Range(1, 7).Select(id => new CharactorSynSendData { id = id, avatarUnLockList = [0, 1] })],
        });
        Assert.Equal(NetWorkErrorCode.OK, await Claim());

        async Task<int> Claim() =>
            (await player.Post("checkorder/resource/operation?operation=10004", new SendSysAchievementUserDiamondData { id = medal })).code;
    }

    [Fact]
    public async Task EachLevelOfThePatronsMedalNeedsAPurchaseOfItsPrice()
    {
        const int Smallest = 1, Larger = 3;
        var player = await LogIn();
        // The tuple is evaluated from left to right. A second purchase of the smallest product
        // does not add up to level 2; one larger purchase does.
        Assert.Equal((0, NetWorkErrorCode.BUSINESS_ERROR), (await BuyAndClaim(Smallest, 1), await BuyAndClaim(Smallest, 2)));
        Assert.Equal(0, await BuyAndClaim(Larger, 2));

        async Task<int> BuyAndClaim(int product, int level)
        {
            // A fresh order id makes each receipt a new purchase and not a repetition.
            await player.Send<object>(NetMessageId.RECEIPT_BOOK, new ReceiptData($"{Guid.NewGuid()}", product));
            var medal = new SendSysAchievementUserDiamondData { id = $"7_{level}" };
            return (await player.Post("checkorder/resource/operation?operation=10004", medal)).code;
        }
    }

    [Theory]
    [InlineData(103, Windmill, 1)]
    [InlineData(103, 999_999, 0)]
    [InlineData(203, 0, 2)]
    [InlineData(1301, Windmill, 0)]
    [InlineData(1401, Windmill, 0)]
    public async Task ReportsCountOneKnownModelEachAndNothingThatTheServerCountsItself(int taskId, int level, int progress)
    {
        var player = await LogIn();

        // The task is reported in two messages, both with the number 9. Task 203 still ends at 2
        // and not at 18, and task 103 counts only with a model that exists.
        await player.Send<object>(NetMessageId.TASKSYSTEM_SEND_TASK_DATA,
            new TaskSystemReportReqData(taskId, taskId / 100, 0, 9, level, 0));
        var list = await player.Send<TaskListData>(NetMessageId.DAILYTASK_SEND_TASK_DATA, new DailyTaskReqEventData(taskId, 9, []));

        Assert.Equal(progress, list.data!.dayTasks.Single(task => task.taskId == taskId).num);
    }
}
