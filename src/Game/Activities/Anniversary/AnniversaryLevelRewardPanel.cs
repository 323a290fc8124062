/*
 * Shows the won level given to Init and lets the player close the screen or start that level's
 * puzzle at once.
 */
using Brenvale.Game.Home;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.Anniversary;

/// <summary>Reveals a model that the celebration's points have won.</summary>
public sealed class AnniversaryLevelRewardPanel : LevelRewardPanel
{
    private PuzzleName rewardId;

    /// <param name="data">The level.</param>
    public override void Init(object? data)
    {
        // Anything but a PuzzleName becomes None, and the level button then only closes the
        // screen.
        rewardId = data as PuzzleName? ?? PuzzleName.None;
        ShowLevel(rewardId);
    }

    public override void OnClickGetRewardBtn() => HomeUi.Close(GameState.AnniversaryLevelRewardPanel);

    public override void OnClickInLevelBtn()
    {
        OnClickGetRewardBtn();
        if (rewardId != PuzzleName.None) PuzzleManager.Instance.StartPuzzle(rewardId);
    }
}
