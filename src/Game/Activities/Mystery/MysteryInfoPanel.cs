/*
 * Closes the panel that explains the expeditions when its close button is clicked.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Mystery;

/// <summary>Explains the expeditions.</summary>
public sealed class MysteryInfoPanel : Component
{
    private void OnCloseClick() => HomeUi.Close(GameState.MysteryInfoPanel);
}
