/*
 * Hides the panel when its close button is pressed and keeps no state.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Activities.Garden;

/// <summary>The garden's rules.</summary>
public sealed class CivilizationTreeHelpPanel : Component
{
    private void OnCloseClick() => UIManager.Instance.HideUI(GameState.CivilizationTreeHelpPanel);
}
