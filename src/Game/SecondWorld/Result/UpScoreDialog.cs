using Brenvale.Engine;
using Brenvale.Game.Activities.Garden;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.SecondWorld;

/// <summary>Leads from a weak result to the two ways to a better one: stronger characters and a larger garden.</summary>
public sealed class UpScoreDialog : Component
{
    /// <summary>The state that this dialog is opened as.</summary>
    public GameState State;

    /// <summary>Says what the garden does for the score.</summary>
    public Text GardenText = null!;

    /// <summary>Opens the screen that the level was started from.</summary>
    private Action GoBack => State == GameState.TowerUpDialogPanel
        ? PuzzleManager.LevelReturn.ShowTower
        : PuzzleManager.LevelReturn.ShowSecondWorld;

    /// <summary>Ends the level whose result is shown, and leaves the way free for another screen.</summary>
    internal static void LeaveLevel()
    {
        PuzzleManager.Instance.SetEnterBattleUI(GameState.UpDialogJumpEmptPanel);
        UIManager.Instance.SetCurrentSelectMainPanel(GameState.NONE);
        HomeUi.Close(
            GameState.SecondWorldResultPanel, GameState.TowerResultPanel, GameState.UpScoreDialog, GameState.TowerUpDialogPanel);
        SecondWorldResultPanel.EndLevel();
    }

    private void OnItem1GoBtnCallBack()
    {
        LeaveLevel();
        UIManager.Instance.ShowCharactorsPanelWithWayBack(0, GoBack);
    }

    private void OnItem2GoBtnCallBack()
    {
        LeaveLevel();
        UIManager.Instance.ShowCivilizationTreeWithWayBack(GoBack);
    }

    private void OnCloseBtnCallBack() => UIManager.Instance.HideUI(State);
}
