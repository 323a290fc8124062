using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Activities.Fortune;
using Brenvale.Game.Activities.PuzzleModels;
using Brenvale.Game.Activities.Workshop;
using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Progress;

/// <summary>Makes the device-side tasks, and answers for the activities that they name.</summary>
internal static class DailyTaskDataFactory
{
    /// <summary>None for a row of an unknown kind.</summary>
    public static BaseDailyTaskData? Create(TaskSystem_Daily row, DailyTaskDataModule.Node node, DailyTaskDataModule module) =>
        (DailyTaskType)row.TypeID switch
        {
            DailyTaskType.Prompt or DailyTaskType.CompleteModels => new DailyTaskCounter(row, node),
            DailyTaskType.GoOnActivity => new DailyTaskGoOnActivity(row, node),
            DailyTaskType.CompleteActivity => new DailyTaskCompleteActivity(row, node, module),
            _ => null,
        };

    public static (bool IsOpen, bool IsFinished) StateOf(DailyTaskActivityType activity) => activity switch
    {
        DailyTaskActivityType.Fortune => (FortuneManager.Instance.IsActived(), FortuneManager.Instance.IsFinished()),
        DailyTaskActivityType.WorkShop => (WorkShopManager.Instance.IsActived(), WorkShopManager.Instance.IsFinished()),
        DailyTaskActivityType.ClimbTowerFragmentActivity when ClimbTowerFragmentActivityManager.Instance is var tower =>
            (tower.IsActived(), tower.IsFinished()),
        DailyTaskActivityType.ClimbTowerAroundWorldActivity when ClimbTowerAroundWorldActivityManager.Instance is var tower =>
            (tower.IsActived(), tower.IsFinished()),
        DailyTaskActivityType.ClimbTowerDiversifiedActivity when ClimbTowerDiversifiedActivityManager.Instance is var tower =>
            (tower.IsActived(), tower.IsFinished()),
        DailyTaskActivityType.ClimbTowerLostPiecesActivity => StateOfPuzzleModel(),
        _ => (false, false),
    };

    private static (bool IsOpen, bool IsFinished) StateOfPuzzleModel()
    {
        var (plain, mixed) = (ClimbTowerPuzzleModelActivityManager.Instance, ClimbTowerPuzzleModelDiversifiedActivityManager.Instance);
        if (plain.IsMustRealesePuzzle()) return (plain.IsActived(), plain.IsFinished());
        return mixed.IsMustRealesePuzzle() ? (mixed.IsActived(), mixed.IsFinished()) : (false, false);
    }
}
