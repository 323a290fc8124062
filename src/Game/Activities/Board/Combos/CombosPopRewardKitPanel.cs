/*
 * Receives the won model through Init, shows it and plays the unlock sound. The player then either
 * takes the reward, which may lead to the end of the challenge, or starts building the level. Both
 * buttons close this panel first and use the level kept by Init.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Activities.Board;

/// <summary>Shows the model that was won, and offers to build it at once.</summary>
public sealed class CombosPopRewardKitPanel : DataPanelBase
{
    private PuzzleName level;

    public RewardPicture LevelRewardIcon = null!;
    public Text LevelNameTxt = null!;

    private static CombosPopManager Combos => CombosPopManager.Instance;

    public override void Init(object? data)
    {
        // Null or data of another type becomes None instead of failing in the cast.
        level = data as PuzzleName? ?? PuzzleName.None;
        LevelRewardIcon.ShowLevel(level);
        LevelNameTxt.Text = LevelNames.Of(level);
        HomeUi.PlaySound("unlock");
    }

    public override void Reset()
    {
    }

    /// <summary>
    /// IsFinished is tested first, so when both are true the activity is refreshed and the end
    /// exchange is not shown. When neither is true, the panel just closes.
    /// </summary>
    private void OnClickGetRewardBtn()
    {
        HomeUi.Close(GameState.CombosPopRewardKitPanel);
        if (Combos.IsFinished()) OverallActivityManager.Instance.RefreshOverallActivity();
        else if (Combos.IsAllFinished()) UIManager.Instance.ShowUI(GameState.CombosPopEndExchangePanel, UIGroup.SECOND);
    }

    /// <summary>After the level the tab greets with what is left to do.</summary>
    private void OnClickInLevelBtn()
    {
        HomeUi.Close(GameState.CombosPopRewardKitPanel);
        // ReturnTo names the combo challenge as the place to go after the level.
        PuzzleManager.Instance.StartPuzzle(level, new() { ReturnTo = OverallActivityType.CombosPop });
    }
}
