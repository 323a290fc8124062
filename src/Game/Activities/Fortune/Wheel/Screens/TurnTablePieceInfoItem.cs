/*
 * Fills one entry of the piece overview from an exchange: the picture, the form that must come
 * first, and the pieces with their progress.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Assets;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>One thing that pieces are traded for, and what it takes.</summary>
public sealed class TurnTablePieceInfoItem : Component
{
    public RewardPicture Picture = null!;
    public Text Title = null!;
    public Image FormMark = null!;
    public Text FormText = null!;
    public Image Piece = null!;
    public Text PiecesText = null!;
    public Image Fill = null!;
    public Text Count = null!;

    public void Show(TurnTableExchange exchange)
    {
        Picture.Show(exchange);
        Title.Text = exchange.Name;
        // The check mark stands for the form alone and says nothing about the pieces.
        FormMark.Sprite = Resources.Load<Sprite>(exchange.HasForm ? "icons/check" : "icons/person");
        FormText.Text = Texts.Get(TextId.WheelNeedsForm, exchange.FormName);
        Piece.Sprite = IconManager.Instance.GetSpriteByIconId(exchange.PieceIcon);
        PiecesText.Text = Texts.Get(TextId.WheelNeedsPieces, exchange.NeededPieces, exchange.Name);
        // Progress is 1 for an owned thing whatever its pieces, which fits the text below;
        // otherwise 5 of 20 pieces fill a quarter.
        Fill.FillAmount = exchange.Progress;
        Count.Text = exchange.IsOwned ? Texts.Get(TextId.Yours) : $"{exchange.Pieces}/{exchange.NeededPieces}";
    }
}
