/*
 * Checks DailyTaskDataModule, which keeps the progress of tasks on the device and renews it by
 * date. Tests hand it rows of their own through OnRefreshData, which must follow SetTime when the
 * date matters, then count and read the progress back as a share from 0 to 1.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Progress;
using Brenvale.Game.Tests.Ui;

namespace Brenvale.Game.Tests.Tasks;

/// <summary>The daily tasks that the device counts by itself.</summary>
public sealed class DeviceTaskTests : IDisposable
{
    private readonly PanelStage stage = new();

    private static DailyTaskDataModule Tasks => DailyTaskDataModule.Instance;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void TheyCountUpToTheirTargetAndStartAfreshOnANewDay()
    {
        TaskSystem_Daily[] rows = [new() { Id = 1, TypeID = 1, TypeParameter = "3" }, new() { Id = 2, TypeID = 7 }];
        Refresh(TimeManager.Now);
        // Goes on to 5 although the target is 3: the reward is due from the third tip and stays
        // due.
        for (var tip = 1; tip <= 5; tip++)
        {
            Tasks.Count(DailyTaskType.Prompt);
            Assert.Equal(tip >= 3, Tasks.GetTaskData(1)!.NodeData.m_isCanReceive);
        }

        Refresh(TimeManager.Now);
        // A refresh on the same day keeps the progress, and 5 of 3 is capped at 1. Assert.Single
        // also shows that the second row isn't among the shown tasks.
        Assert.Equal(1, Assert.Single(Tasks.GetTaskDatas(true)).Value.GetProgress());

        Refresh(TimeManager.Now.AddDays(1));
        Assert.Equal(0, Tasks.GetTaskData(1)!.GetProgress());

        // A clock that was days ahead costs nothing when it is set right.
        Tasks.Count(DailyTaskType.Prompt);
        // The last refresh was a day ahead, so this one goes back in time and keeps 1 of 3. It
        // also takes over the earlier date: the next refresh, one day later, counts as a new day
        // and clears the progress.
        Refresh(TimeManager.Now.AddDays(-5));
        Assert.Equal(1 / 3f, Tasks.GetTaskData(1)!.GetProgress());
        Refresh(TimeManager.Now.AddDays(-4));
        Assert.Equal(0, Tasks.GetTaskData(1)!.GetProgress());

        void Refresh(DateTime now)
        {
            Tasks.SetTime(new(now, true));
            Tasks.OnRefreshData(rows);
        }
    }

    [Fact]
    public void OfThoseThatExcludeEachOtherTheWeightiestIsShown()
    {
        const int kind = (int)DailyTaskType.Prompt;
        Tasks.OnRefreshData(
        [
            new() { Id = 1, TypeID = kind, TypeParameter = "3", MutuallyExclusive = 1, Weights = 2 },
            new() { Id = 2, TypeID = kind, TypeParameter = "3", MutuallyExclusive = 1, Weights = 5 },
            new() { Id = 3, TypeID = kind, TypeParameter = "3" },
        ]);
        // Tasks 1 and 2 share group 1, and weight 5 beats 2. Task 3 has no group and stays. With
        // false, the hidden one is listed too.
        Assert.Equal([2, 3], Tasks.GetTaskDatas(true).Keys.Order());
        Assert.Equal([1, 2, 3], Tasks.GetTaskDatas(false).Keys.Order());
    }
}
