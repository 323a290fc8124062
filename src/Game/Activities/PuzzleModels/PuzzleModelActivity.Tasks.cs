using Brenvale.Game.Progress;

namespace Brenvale.Game.Activities.PuzzleModels;

/// <summary>What the tasks ask.</summary>
public abstract partial class PuzzleModelActivity : IDailyTaskActivity
{
    int IDailyTaskActivity.DailyActivity => IsMustRealesePuzzle() ? (int)DailyTaskActivityType.ClimbTowerLostPiecesActivity : 0;
}
