using Brenvale.Engine;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The rules of the lost pieces.</summary>
public sealed class LostPiecesHelpPanel : Component
{
    private void OnCloseClick() => UIManager.Instance.HideOwn(GameState.LostPiecesHelpPanel, this);
}
