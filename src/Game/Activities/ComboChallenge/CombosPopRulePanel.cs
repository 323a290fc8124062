/*
 * Closes the rule screen of the combo challenge when its close button is pressed.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.ComboChallenge;

/// <summary>What placements are worth.</summary>
public sealed class CombosPopRulePanel : Component
{
    private void OnCloseBtnCallBack() => HomeUi.Close(GameState.CombosPopRulePanel);
}
