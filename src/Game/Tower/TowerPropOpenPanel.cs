using Brenvale.Engine;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Tower;

/// <summary>Presents the prop that finishes a model, in the player's first level of the Sky Tower.</summary>
public sealed class TowerPropOpenPanel : Component
{
    private void CloseBtnClick()
    {
        UIManager.Instance.HideUI(GameState.TowerPropOpenPanel);
        UIManager.Instance.GetObjByGameState(GameState.BattleUI).OrNone()?.GetBelow<TowerStrip>()?.OnFlyAutoFinishAni();
    }
}
