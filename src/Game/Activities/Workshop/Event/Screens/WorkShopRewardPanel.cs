/*
 * Shows the model that the tab passes in when one is unlocked, and keeps it for the build button.
 * Both buttons hide the panel; one then starts the puzzle.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Activities.Workshop;

/// <summary>A model that was just traded for. It can be built at once.</summary>
public sealed class WorkShopRewardPanel : Component
{
    private PuzzleName level;

    public RewardPicture Picture = null!;
    public Text NameText = null!;

    public void Show(PuzzleName model)
    {
        level = model;
        Picture.ShowLevel(level);
        NameText.Text = LevelNames.Of(level);
        HomeUi.PlaySound("unlock");
    }

    private void OnClickGet()
    {
        UIManager.Instance.HideUI(GameState.WorkShopRewardPanel);
        // After the last model the activity screen is refreshed, but only on this way out.
        if (WorkShopManager.Instance.IsFinished()) OverallActivityManager.Instance.RefreshOverallActivity();
    }

    private void OnClickBuild()
    {
        UIManager.Instance.HideUI(GameState.WorkShopRewardPanel);
        PuzzleManager.Instance.StartPuzzle(level);
    }
}
