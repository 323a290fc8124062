/*
 * Checks that a tree may be played, reports the entry and starts its puzzle, with the garden as
 * the place to return to.
 */
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Kits;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Activities.WishTree;

/// <summary>Starts the trees' levels, which lead back to the garden.</summary>
internal static class WishTreeLevels
{
    public static void Start(WishTreeLevelData tree)
    {
        var manager = WishTreeActivityManager.Instance;
        if (!manager.IsActivated())
        {
            ActivityDialogs.ShowEnded();
            return;
        }

        // Once all trees are built, none can be started again; a locked tree is refused silently
        // here.
        if (manager.IsFinished() || !tree.IsUnlocked) return;

        WishTreeActivityManager.Report(tree.Label, ActivityAction.ActivityAction_Enter);
        PuzzleManager.Instance.StartPuzzle(
            tree.Level, new() { LeadsTo = () => UIManager.Instance.ShowUI(GameState.WishTreeActivityPanel) });
    }
}
