/*
 * Fills the rules dialog with the event's first and last day when it opens, or with a general text
 * while the album has no end.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Activities.LostPieces;

/// <summary>The rules of the lost pieces.</summary>
public sealed class LostPiecesHelpPanel : Component
{
    public Text DatesText = null!;

    protected override void OnStart()
    {
        var album = ClimbTowerLostPiecesActivityManager.Instance;
        DatesText.Text = album.End is null ? Texts.Get(TextId.LostPiecesDates) : Texts.Days(album.FirstDay, album.LastDay);
    }

    private void OnCloseClick() => UIManager.Instance.HideOwn(GameState.LostPiecesHelpPanel, this);
}
