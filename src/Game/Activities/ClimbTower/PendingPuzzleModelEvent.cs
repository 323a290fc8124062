/*
 * Implements IPuzzleModelEvent with fixed answers, so callers see no pieces and no completed
 * exchange, and their changes have no effect. A subclass passes itself as T and needs a public
 * parameterless constructor.
 */
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>Answers for a puzzle-model event that is not running.</summary>
public abstract class PendingPuzzleModelEvent<T> : PendingKitActivity<T>, IPuzzleModelEvent
    where T : PendingPuzzleModelEvent<T>, new()
{
    [Pending("climb towers")]
    public int currentHadItemPiecesCount => 0;

    /// <summary>
    /// Zero is the interface's sign for a level that is not for trade.
    /// </summary>
    [Pending("climb towers")]
    public int GetKitLevelExchangePiecesNumber(PuzzleName level) => 0;

    [Pending("climb towers")]
    public bool IsExchangeAllKitLevel() => false;

    [Pending("climb towers")]
    public void ChangeItemPiecesCount(int change, bool isSaved)
    {
    }

    [Pending("climb towers")]
    public void ReadyLevel(PuzzleName level)
    {
    }
}
