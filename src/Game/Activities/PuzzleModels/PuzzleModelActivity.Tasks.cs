/*
 * Tells the daily tasks which activity this is while its edition is released; the other edition
 * answers None.
 */
using Brenvale.Game.Progress;

namespace Brenvale.Game.Activities.PuzzleModels;

/// <summary>What the tasks ask.</summary>
public abstract partial class PuzzleModelActivity : IDailyTaskActivity
{
    DailyTaskActivityType IDailyTaskActivity.DailyActivity =>
        IsMustReleasePuzzle() ? DailyTaskActivityType.ClimbTowerLostPiecesActivity : DailyTaskActivityType.None;
}
