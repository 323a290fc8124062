using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>Answers for a puzzle-model event that is not running.</summary>
public abstract class PendingPuzzleModelEvent<T> : PendingKitActivity<T>, IPuzzleModelEvent
    where T : PendingPuzzleModelEvent<T>, new()
{
    [Pending("stair events")]
    public int currentHadItemPiecesCount => 0;

    [Pending("stair events")]
    public int GetKitLevelExchangePiecesNumber(PuzzleName level) => 0;

    [Pending("stair events")]
    public bool IsExchangeAllKitLevel() => false;

    [Pending("stair events")]
    public void ChangeItemPiecesCount(int change, bool isSaved)
    {
    }

    [Pending("stair events")]
    public void ReadyLevel(PuzzleName level)
    {
    }
}
