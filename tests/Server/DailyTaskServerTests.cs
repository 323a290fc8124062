using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Server.Tests;

public sealed class DailyTaskServerTests : DrawTest
{
    private const int MostModels = 60;

    /// <summary>The first report after a login may name fewer models than an earlier one.</summary>
    [Fact]
    public async Task TasksAreDealtOnceTheirFeatureIsOpenAndStay()
    {
        var player = await LogIn();
        var firstDealt = new Dictionary<int, int>();
        for (var models = 0; models < MostModels; models++)
        {
            foreach (var type in await TypesWith(models)) firstDealt.TryAdd(type, models);
        }

        Assert.Equal(
            "10 at 13, 12 at 15, 7 at 17, 4 at 23, 23 at 31, 11 at 33, 8 at 35, 25 at 47",
            string.Join(", ", firstDealt.Where(task => task.Value > 0).Select(task => $"{task.Key} at {task.Value}")));
        Assert.Equal(firstDealt.Keys.Order(), await TypesWith(1));

        async Task<IEnumerable<int>> TypesWith(int models)
        {
            await player.Post("checkorder/arena/completePercent", new SendCompletePercentData { modes = models });
            var tasks = await Ask<TaskListData>(player, DAILYTASK_GLOBAL_CONFIG, new DailyTaskConfigReqData([], []));
            return tasks.dayTasks.Select(task => task.taskType).Distinct().Order();
        }
    }
}
