using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.Jigsaw;
using Brenvale.Game.Activities.PuzzleModels;
using Brenvale.Game.Assets;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>The event in which jigsaws bring pieces for models.</summary>
public abstract class PuzzleModelTest : ActivityTest
{
    protected static ClimbTowerPuzzleModelActivityManager Models => ClimbTowerPuzzleModelActivityManager.Instance;

    protected static JigsawPuzzleManager Jigsaws => JigsawPuzzleManager.Instance;

    protected static PuzzleModelPanel Page => Panel<PuzzleModelPanel>(GameState.OverallActivtyBar);

    protected void OpenPage()
    {
        AssetProvider.Instance.UseSimulatedPath = true;
        Run(ActivityOpenStateType.PuzzleModel);
        Models.FreshTicketByDate();
        Open(OverallActivityType.PuzzleModel);
    }

    /// <summary>Gives the player the day's task to finish this event; its progress is 1 once that is done.</summary>
    protected static BaseDailyTaskData AddTaskToFinishIt()
    {
        var tasks = DailyTaskDataModule.Instance;
        var parameter = $"{(int)DailyTaskActivityType.ClimbTowerLostPiecesActivity}";
        tasks.OnRefreshData([new() { Id = 1, TypeID = (int)DailyTaskType.CompleteActivity, TypeParameter = parameter }]);
        return tasks.GetTaskData(1)!;
    }
}
