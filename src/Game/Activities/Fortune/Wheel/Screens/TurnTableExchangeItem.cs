/*
 * Draws one row of the exchanges on the wheel from a fresh TurnTableExchange, and passes its type
 * on to the panel that shows what the trade still needs.
 */
using Brenvale.Engine;
using Brenvale.Game.Assets;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>The pieces for one thing, and the way to trade them.</summary>
public sealed class TurnTableExchangeItem : Component
{
    public Image Piece = null!;
    public Text Title = null!;
    public Text Count = null!;
    public Image Fill = null!;
    public Button ExchangeBtn = null!;
    public SceneObject Ready = null!;
    public SceneObject Owned = null!;

    private TurnTableExchangeType type;

    public void Show(TurnTableExchangeType value)
    {
        type = value;
        // Without a character there is no exchange, and the row keeps what it showed before,
        // though the type is already the new one.
        if (TurnTableExchange.Of(type) is not { } exchange) return;

        Piece.Sprite = IconManager.Instance.GetSpriteByIconId(exchange.PieceIcon);
        Title.Text = exchange.Name;
        Count.Text = exchange.IsOwned ? "" : $"{exchange.Pieces}/{exchange.NeededPieces}";
        Fill.FillAmount = exchange.Progress;
        ExchangeBtn.Owner.SetActive(!exchange.IsOwned);
        // Faded only marks that something is lacking; OnExchangeClick doesn't check readiness, as
        // the panel it opens explains what is missing.
        ExchangeBtn.IsFaded = !exchange.IsReady;
        Ready.SetActive(exchange.IsReady);
        Owned.SetActive(exchange.IsOwned);
    }

    private void OnExchangeClick() => UIManager.Instance.ShowUIWithInputData(GameState.TurnTableGetPlayerPanel, UIGroup.SECOND, type);
}
