using Brenvale.Engine;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Activities.Hub;

/// <summary>The result of the first tie-in's play mode, which no level has: it only leads out of the level.</summary>
public sealed class EntityModelResultPanel : Component
{
    public void OnClickExite()
    {
        UIManager.Instance.HideUI(GameState.EntityModelResultPanel);
        if (PuzzleManager.Instance.isEnterBattle) PuzzleManager.Instance.ExitBattle(false, false, true);
    }
}
