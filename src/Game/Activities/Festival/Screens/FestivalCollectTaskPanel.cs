using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Festival;

/// <summary>The tasks with characters and kits: first those to claim, then those to do.</summary>
public sealed class FestivalCollectTaskPanel : Component
{
    /// <summary>Hidden; every task is a copy of it.</summary>
    public FestivalCollectTaskItem TaskItem = null!;

    private static FestivalManager Festival => FestivalManager.Instance;

    public void InitUi() => TaskItem.ShowCopies(
        Festival.Data.springTaskList.OrderBy(OrderOf).ThenBy(task => task.taskId), (row, task) => row.RefreshUI(new(task)));

    protected override void OnCreated() => this.Listen(Festival.EntranceChanged, InitUi);

    protected override void OnStart() => InitUi();

    private static int OrderOf(SpringCollectTaskData task) =>
        FestivalTask.IsClaimable(task) ? 0 : task.status == FestivalTaskStatus.Exchanged ? 2 : 1;
}
