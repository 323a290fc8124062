/*
 * Hides the garden's help panel through the UI manager when its close button is clicked.
 */
using Brenvale.Engine;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Activities.Board;

/// <summary>The garden's rules.</summary>
public sealed class CivilizationTreeHelpPanel : Component
{
    private void OnCloseClick() => UIManager.Instance.HideUI(GameState.CivilizationTreeHelpPanel);
}
