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

    /// <summary>Ends the level whose result is shown, and opens another screen than the one that it was started from.</summary>
    internal static void LeaveLevelFor(Action open)
    {
        PuzzleManager.Instance.LeadTo(open);
        UIManager.Instance.MainPage = GameState.NONE;
        HomeUi.Close(
            GameState.SecondWorldResultPanel, GameState.TowerResultPanel, GameState.UpScoreDialog, GameState.TowerUpDialogPanel);
        SecondWorldResultPanel.EndLevel();
    }

    private void OnItem1GoBtnCallBack() => LeaveLevelFor(() => UIManager.Instance.ShowCharactersPanelByEnterType());

    private void OnItem2GoBtnCallBack() => LeaveLevelFor(() => UIManager.Instance.ShowCivilizationTree());

    private void OnCloseBtnCallBack() => UIManager.Instance.HideUI(State);
}
