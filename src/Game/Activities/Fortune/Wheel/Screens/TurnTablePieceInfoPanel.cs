/*
 * Makes one entry for each exchange type as it starts; OfType drops the nulls that
 * TurnTableExchange.Of gives without a character, so the list can then be empty.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>Explains what the pieces from the wheel are for.</summary>
public sealed class TurnTablePieceInfoPanel : Component
{
    public TurnTablePieceInfoItem Item = null!;

    protected override void OnStart() => Item.ShowCopies(
        Enum.GetValues<TurnTableExchangeType>().Select(TurnTableExchange.Of).OfType<TurnTableExchange>(),
        (item, exchange) => item.Show(exchange));

    private void OnCloseBtnCallBack() => UIManager.Instance.HideUI(GameState.TurnTablePieceInfoPanel);
}
