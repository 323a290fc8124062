/*
 * Closes the rules screen on its button; the class holds no state.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Activities.Board;

/// <summary>What placements are worth.</summary>
public sealed class CombosPopRulePanel : Component
{
    private void OnCloseBtnCallBack() => HomeUi.Close(GameState.CombosPopRulePanel);
}
