/*
 * Sets its object active or inactive by the flag that fits isFinishPuzzle, at the start and after
 * each refreshPuzzleFinish.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>Shows its object depending on whether the level is finished.</summary>
public sealed class PuzzleCharactorController : Component
{
    public bool ShowOnPuzzleFinished = true;
    public bool ShowOnPuzzleStart;

    protected override void OnStart()
    {
        this.Listen(PuzzleManager.Instance.refreshPuzzleFinish, Refresh);
        // The event reports only later changes, so the present state is applied here.
        Refresh();
    }

    private void Refresh() => Owner.SetActive(PuzzleManager.Instance.isFinishPuzzle ? ShowOnPuzzleFinished : ShowOnPuzzleStart);
}
