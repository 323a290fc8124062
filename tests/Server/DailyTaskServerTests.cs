/*
 * Reports a growing number of models for one player and notes at which number each type of daily
 * task first appears. Types dealt at zero models are left out of the comparison, but they count in
 * the final check that a dealt task stays.
 */
using Brenvale.Game.Progress;
using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Server.Tests;

public sealed class DailyTaskServerTests : DrawTest
{
    /// <summary>
    /// Exclusive, so the highest report is 59, well above the 47 at which the last type appears.
    /// </summary>
    private const int MostModels = 60;

    [Fact]
    public async Task TasksAreDealtOnceTheirFeatureIsOpenAndStay()
    {
        var player = await LogIn();
        var firstDealt = new Dictionary<int, int>();
        for (var models = 0; models < MostModels; models++)
        {
            // TryAdd keeps the first number for a type, although later answers contain the type
            // again.
            foreach (var type in await TypesWith(models)) firstDealt.TryAdd(type, models);
        }

        Assert.Equal(
            [
                "JoinCivilizationTree at 13", "JoinGacha at 15", "JoinClimbTower at 17", "JoinFortune at 23",
                "SendPetGift at 31", "JoinCombos at 33", "JoinWorkshop at 35", "JoinAdventure at 47",
            ],
            firstDealt.Where(task => task.Value > 0).Select(task => $"{(DailyTaskNewType)task.Key} at {task.Value}"));

        // The first report after a login may name fewer models than an earlier one.
        Assert.Equal(firstDealt.Keys.Order(), await TypesWith(1));

        async Task<IEnumerable<int>> TypesWith(int models)
        {
            await player.Post("checkorder/arena/completePercent", new SendCompletePercentData { modes = models });
            var tasks = await Ask<TaskListData>(player, DAILYTASK_GLOBAL_CONFIG, new DailyTaskConfigReqData([], []));
            return tasks.dayTasks.Select(task => task.taskType).Distinct().Order();
        }
    }
}
