using Brenvale.Engine;

namespace Brenvale.Game.Activities.LostPieces;

/// <summary>Hands the first key to a new player, who opens the album with it.</summary>
public sealed class LostPiecesGuidePanel : Component
{
    private void OnClick()
    {
        ClimbTowerLostPiecesActivityManager.Instance.OpenAlbum();
        UIManager.Instance.HideOwn(GameState.LostPiecesGuidePanel, this);
    }
}
