/*
 * Prepares test players for the wish trees: Advance marks the greeting as seen at every stage and
 * builds the first tree for veterans, while TryOpen reaches the result screen by finishing a
 * level.
 */
using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Activities.WishTree;

/// <summary>Spares prepared players the wish trees' greeting, and opens the result behind a real tree.</summary>
public sealed class WishTreePlayerSetup : IPlayerSetup
{
    public void Advance(PlayerStage stage)
    {
        WishTreeActivityManager.SetPopUpSeen(true);
        var trees = WishTreeActivityManager.Instance;
        // The tree is built only while the activity runs.
        if (stage != PlayerStage.Veteran || !trees.IsActivated() || trees.Trees is not [var first, ..]) return;

        first.IsUnlocked = true;
        PlayerDataManager.Instance.SetFinishStatus(first.Level, true);
    }

    public bool TryOpen(GameState state)
    {
        if (state != GameState.WishTreeResultPanel) return false;

        AssetProvider.Instance.UseSimulatedPath = true;
        ResultPlayerSetup.FinishLevel(PuzzleName.ThreeTrees);
        // The result appears some time after the finish, so the app runs on until the panel is
        // open.
        App.Current.RunUntil(() => UIManager.Instance.IsOpenPanel(state));
        return true;
    }
}
