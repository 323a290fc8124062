using Brenvale.Engine;

namespace Brenvale.Game.Activities.WishTree;

/// <summary>The rules of the wish trees.</summary>
public sealed class WishTreeRulePanel : Component
{
    private void OnYesClick() => UIManager.Instance.HideUI(GameState.WishTreeRulePanel);
}
