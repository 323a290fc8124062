using Brenvale.Engine;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>Hands the first key to a new player, who opens the album with it.</summary>
public sealed class LostPiecesGuidePanel : Component
{
    private void OnClick()
    {
        ClimbTowerLostPiecesActivityManager.Instance.OpenAlbum();
        UIManager.Instance.HideOwn(GameState.LostPiecesGuidePanel, this);
    }
}
