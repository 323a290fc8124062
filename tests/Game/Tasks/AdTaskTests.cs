/*
 * Runs the store fixture on the cnArm channel, where tasks for ads are listed, and checks that a
 * gift paid with a ticket counts for them and that their route leads to the store and back.
 */
using Brenvale.Game.Progress;
using Brenvale.Game.Store;
using Brenvale.Game.Tests.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Tasks;

/// <summary>The tasks of the channels that show them for ads.</summary>
public sealed class AdTaskTests() : StoreTest("cnArm")
{
    private static DailyTaskManager Tasks => DailyTaskManager.Instance;

    [Fact]
    public void AStoreGiftPaidWithATicketCountsForBothAdTasks()
    {
        Player.AddGoods(GoodsType.AdTicket, 1);
        Settle();

        StoreManager.Instance.RequestStoreAdReceiveGoodsData(1, 0, isCostAds: true);
        Settle();
        // The claim changes the tasks on the server, so the lists are fetched again before their
        // status is read.
        Tasks.RequestLists();
        Settle();

        // The order counts too: 2101 must be listed before 1401.
        Assert.Equal([2101, 1401], Tasks.GetPlayerTaskList().Where(task => task.TaskStatus == DailyTaskStatus.CanReceive).Select(IdOf));

        static int IdOf(DailyTaskData task) => task.TaskId;
    }

    [Fact]
    public void GoLeadsToTheStoreAndBack()
    {
        Game.Open(GameState.DailyTaskPanel);
        Settle();

        Game.App.World.FindComponent<TaskRoutes>()!.GoToTask(DailyTaskNewType.JoinStoreWatchAd);
        Settle();
        Assert.False(UIManager.Instance.IsOpenPanel(GameState.DailyTaskPanel));
        Click("StorePanel/BackBtn");

        // A button that can be touched proves that the task panel is back and nothing covers it.
        Assert.True(Game.Hand.Sight.CanTouch("Task101/goBtn"));
    }
}
